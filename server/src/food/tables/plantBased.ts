/** One food per line; groups.ts tells what the columns mean. */
export const plantBased = `
5575 | Haferdrink | Oat drink | Hafermilch, Haferdrink Barista | oat milk, oat beverage | 100 ml | gluten fructans | 1703 | Getränk aus Hafer und Wasser, leicht süß. | A drink of oats and water, slightly sweet.
1701 | Sojadrink | Soy drink | Sojamilch | soya milk, soy milk | high | soy galactans | 1703 | Getränk aus ganzen Sojabohnen. | A drink made from whole soybeans.
1702 | Mandeldrink | Almond drink | Mandelmilch | almond milk | low | nuts birch | 1703 | Getränk aus Wasser und gemahlenen Mandeln. | A drink of water and ground almonds.
1703 | Reisdrink | Rice drink | Reismilch | rice milk | low | - | 1708 1704 | Mildes, von Natur aus süßes Getränk aus Reis. | A mild, naturally sweet drink made from rice.
1704 | Kokosdrink | Coconut drink | Kokosmilchgetränk | coconut milk drink | 125 ml | sorbitol | 1703 | Verdünnte Kokosmilch zum Trinken. | Diluted coconut milk for drinking.
1705 | Kokosjoghurt | Coconut yoghurt | Joghurtalternative aus Kokos | coconut yogurt | low | fatty | - | Cremige Joghurtalternative aus Kokosmilch. | A creamy alternative to yoghurt, made from coconut milk.
1706 | Sojajoghurt | Soy yoghurt | Joghurtalternative aus Soja | soya yogurt | high | soy galactans | 1705 | Mit Kulturen gesäuerter Sojadrink. | Soy drink soured with cultures.
1707 | Haferjoghurt | Oat yoghurt | Joghurtalternative aus Hafer | oat yogurt | 80 g | gluten fructans | 1705 | Joghurtalternative auf Haferbasis. | An alternative to yoghurt, based on oats.
1708 | Erbsendrink | Pea drink | Erbsenmilch | pea milk | low | - | 1703 | Getränk mit Eiweiß aus gelben Erbsen. | A drink with protein from yellow peas.
1709 | Vegane Käsealternative | Vegan cheese alternative | Veganer Käse, veganer Reibegenuss | vegan cheese | low | fatty | - | Auf Basis von Kokosöl und Stärke. Manche enthält Nüsse oder Soja: Lies die Zutatenliste. | Based on coconut oil and starch. Some holds nuts or soy: read the label.
1710 | Kokosmilch | Coconut milk | Kokoscreme | coconut cream | 60 ml | sorbitol fatty | 1704 | Aus Kokosfleisch gepresste, cremige Flüssigkeit. | A creamy liquid pressed from coconut flesh.
1711 | Hafercreme zum Kochen | Oat cooking cream | Hafersahne, Hafer Cuisine | oat cream | 60 ml | gluten fructans | 1710 | Pflanzliche Alternative zu Sahne für warme Gerichte. | A plant-based alternative to cream for warm dishes.
1712 | Sojacreme zum Kochen | Soy cooking cream | Sojasahne, Soja Cuisine | soya cream | high | soy galactans | 1710 | Pflanzliche Alternative zu Sahne aus Sojabohnen. | A plant-based alternative to cream made from soybeans.
1713 | Veganer Burgerpatty | Plant-based burger patty | Veggieburger, Gemüsebratling | veggie burger, vegan patty | high | soy wheat galactans fructans fatty celery mustard | 5542 1209 | Bratling aus Pflanzeneiweiß, Öl und Gewürzen. | A patty of plant protein, oil and spices.
1714 | Seitan | Seitan | Weizeneiweiß | wheat gluten | low | wheat soy | 5542 1209 | Bissfestes Weizeneiweiß, fast ohne Stärke. | Chewy wheat protein with hardly any starch.
1715 | Vegetarischer Aufschnitt | Vegetarian cold cuts | Vegane Wurst, Lyoner-Alternative | vegan sausage slices | low | egg soy wheat | 5542 | Scheiben aus Eiklar oder Pflanzeneiweiß. | Slices made from egg white or plant protein.
`;
