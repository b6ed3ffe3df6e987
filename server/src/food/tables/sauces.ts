/** One food per line; groups.ts tells what the columns mean. */
export const sauces = `
3588 | Marmelade | Jam | Konfitüre, Erdbeermarmelade, Fruchtaufstrich, Gelee | strawberry jam, marmalade, jelly, preserve | 2 tbsp | fructose | 2412 | Mit Zucker eingekochte Früchte. | Fruit boiled down with sugar.
3003 | Honig | Honey | Bienenhonig, Waldhonig, Blütenhonig | clear honey | high | fructose animal ragweed | 2412 3588 | Von Bienen gesammelter Nektar, flüssig oder cremig. | Nectar gathered by bees, runny or creamy.
2401 | Ketchup | Ketchup | Tomatenketchup | tomato ketchup | 1 tbsp | fructose acidic celery histamine | 2421 | Süß-saure Sauce aus Tomaten, Essig und Zucker. | A sweet and sour sauce of tomato, vinegar and sugar.
2402 | Senf | Mustard | Mittelscharfer Senf, Dijonsenf, Körnersenf | Dijon mustard, wholegrain mustard | low | mustard spicy acidic | 2327 | Würzpaste aus Senfkörnern und Essig. | A paste of mustard seeds and vinegar.
2403 | Mayonnaise | Mayonnaise | Mayo, Majo | mayo | little | egg mustard fatty | 2402 3176 | Cremige Sauce aus Öl und Eigelb. | A creamy sauce of oil and egg yolk.
2404 | Sojasauce | Soy sauce | Sojasoße, Shoyu | shoyu | low | soy wheat histamine | 3133 | Salzige Würzsauce aus vergorenen Sojabohnen und Weizen. | A salty sauce of fermented soybeans and wheat.
2405 | Tomatensauce | Tomato sauce | Nudelsauce, Tomatensoße, Sugo | pasta sauce, marinara | high | fructans acidic histamine celery | 1050 3722 | Gekochte Tomaten, meist mit Zwiebel und Knoblauch. | Cooked tomatoes, usually with onion and garlic.
2406 | Pesto | Pesto | Basilikumpesto, Pesto Genovese, Pesto Rosso | basil pesto, red pesto | high | fructans milk egg nuts fatty histamine | 2301 2212 | Paste aus Basilikum, Kernen, Käse, Knoblauch und Öl. Der Käse enthält oft Ei. | A paste of basil, nuts, cheese, garlic and oil. The cheese often holds egg.
2407 | Salatdressing | Salad dressing | Joghurtdressing, Vinaigrette, French Dressing | vinaigrette, French dressing | 2 tbsp | mustard acidic fatty milk egg lactose | 3176 2413 | Mischung aus Öl, Säure und Gewürzen. | A mix of oil, acid and seasoning.
2408 | Olivencreme | Olive tapenade | Tapenade, Olivenpaste | tapenade, olive paste | low | histamine fatty | 1052 | Püree aus Oliven, Kapern und Öl. Manches enthält Sardellen: Lies die Zutatenliste. | A purée of olives, capers and oil. Some hold anchovies: read the label.
2409 | Nuss-Nougat-Creme | Chocolate hazelnut spread | Schokocreme, Schokoaufstrich | chocolate spread | 1 tbsp | nuts milk lactose soy birch fatty | 3588 | Süßer Aufstrich mit Haselnüssen und Kakao. | A sweet spread with hazelnuts and cocoa.
2410 | Erdnussmus | Peanut butter | Erdnussbutter, Erdnusscreme | peanut spread | low | peanut fatty | - | Fein gemahlene, geröstete Erdnüsse. | Finely ground roasted peanuts.
2411 | Mandelmus | Almond butter | Mandelcreme | almond spread | 1 tbsp | nuts birch galactans fatty | - | Fein gemahlene Mandeln ohne Zusätze. | Finely ground almonds with nothing added.
2412 | Ahornsirup | Maple syrup | Ahornsaft | pure maple syrup | low | - | 3132 2423 | Eingekochter Saft des Zuckerahorns. | The boiled-down sap of the sugar maple.
2413 | Essig | Vinegar | Apfelessig, Weinessig, Branntweinessig | cider vinegar, wine vinegar | low | acidic | 3018 2414 | Saure Würze für Salate und eingelegtes Gemüse. | A sour seasoning for salads and pickles.
2414 | Balsamico | Balsamic vinegar | Aceto Balsamico, Balsamessig | balsamic | 1 tbsp | acidic fructose sulphites histamine | 2413 3018 | Süßlicher, dunkler Essig aus Traubenmost. | A sweet, dark vinegar made from grape must.
2415 | Bratensauce | Gravy | Soße, dunkle Sauce, Jus | brown sauce | high | wheat fructans celery | 2433 1321 | Sauce aus Bratensaft, oft mit Mehl gebunden. | A sauce from roasting juices, often thickened with flour.
2416 | Gemüsebrühe | Vegetable stock | Brühwürfel, Bouillon | vegetable broth, stock cube, bouillon | high | celery mugwort fructans | 2433 3133 | Klare Brühe aus Gemüse, frisch oder als Pulver. | A clear broth from vegetables, fresh or as a powder.
2417 | Fleischbrühe | Meat stock | Rinderbrühe, Hühnerbrühe, Knochenbrühe | beef stock, chicken stock, bone broth | high | animal celery mugwort fructans | 2433 3133 | Kräftige Brühe aus Fleisch und Knochen. | A hearty broth from meat and bones.
2418 | Worcestersauce | Worcestershire sauce | Worcestershiresauce | Worcester sauce | low | fish histamine acidic gluten | 2432 | Dünnflüssige Würzsauce mit Sardellen. | A thin seasoning sauce with anchovies.
2419 | Chilisauce | Chilli sauce | Scharfe Sauce, Sambal, Sriracha | hot sauce, sriracha, sambal | 1 tbsp | spicy acidic fructans | 1054 2317 | Scharfe Sauce aus Chilischoten. | A hot sauce made from chillies.
2420 | Kapern | Capers | Kapernäpfel | caper | low | histamine | 1052 | Eingelegte Blütenknospen mit herb-salzigem Geschmack. | Pickled flower buds with a sharp, salty taste.
2421 | Tomatenmark | Tomato purée | Tomatenkonzentrat | tomato paste | 2 tbsp | acidic histamine fructose | 1050 3722 | Stark eingekochte, passierte Tomaten. | Sieved tomatoes, boiled down to a paste.
2422 | Sesammus | Tahini | Tahin, Tahina | sesame paste | low | sesame fatty | 2113 | Paste aus gemahlenem Sesam. | A paste of ground sesame.
2423 | Zuckerrübensirup | Sugar beet syrup | Rübenkraut, Zuckersirup | treacle, golden syrup | 1 tbsp | - | 2412 3588 | Dunkler Sirup aus Zuckerrüben. | A dark syrup made from sugar beet.
2424 | Agavendicksaft | Agave syrup | Agavensirup | agave nectar | high | fructose | 2412 3132 | Sehr süßer Saft der Agave, reich an Fruktose. | The very sweet juice of the agave, high in fructose.
2425 | Guacamole | Guacamole | Avocadocreme, Avocadodip | avocado dip | 2 tbsp | sorbitol fructans latex fatty histamine | 2408 1002 | Püree aus Avocado, Limette und Gewürzen. | A purée of avocado, lime and seasoning.
2426 | Tzatziki | Tzatziki | Zaziki, Gurkenjoghurt | cucumber yoghurt dip | high | milk lactose fructans | 1502 3046 | Joghurt mit Gurke und Knoblauch. | Yoghurt with cucumber and garlic.
2427 | Kräuterquark | Herb quark | Quark mit Kräutern | herb curd cheese | high | milk lactose | 1503 3052 | Quark mit frischen Kräutern, klassisch zu Kartoffeln. | Quark with fresh herbs, a classic with potatoes.
2428 | Barbecuesauce | Barbecue sauce | BBQ-Sauce, Grillsauce | BBQ sauce | high | fructose fructans acidic mustard celery histamine | 2402 2401 | Süß-rauchige Sauce zum Grillen. | A sweet, smoky sauce for barbecues.
2429 | Sauce hollandaise | Hollandaise sauce | Holländische Sauce | hollandaise | low | milk egg fatty | 3039 | Warme Sauce aus Butter und Eigelb. | A warm sauce of butter and egg yolk.
2430 | Remoulade | Tartare sauce | Tartarsauce, Remouladensauce | remoulade | 2 tbsp | egg mustard fatty acidic | 2403 2402 | Mayonnaise mit Kräutern und Gurken. | Mayonnaise with herbs and gherkins.
2431 | Pflaumenmus | Plum butter | Powidl, Zwetschgenmus | plum jam | high | sorbitol fructans fructose | 3588 2412 | Lange eingekochte Zwetschgen. | Plums cooked down for hours.
2432 | Fischsauce | Fish sauce | Nuoc Mam | nam pla | low | fish histamine | 3133 | Salzige Würzsauce aus vergorenem Fisch. | A salty seasoning made from fermented fish.
2433 | Brühe ohne Zwiebel und Knoblauch | Stock without onion and garlic | Gemüsebrühe ohne Zwiebel | vegetable stock without onion, onion-free stock | low | celery mugwort | 3133 2302 | Brühe, die ohne Zwiebel und Knoblauch gekocht wird. | A stock that is made without onion and garlic.
`;
