/** One food per line; groups.ts tells what the columns mean. */
export const nuts = `
3202 | Mandeln | Almonds | Mandel, gemahlene Mandeln, Mandelblättchen | almond, ground almonds | 20 g | nuts birch galactans fatty | 2101 2102 | Süßliche Kerne, ganz, gehackt oder gemahlen. | Sweet kernels, whole, chopped or ground.
2101 | Walnüsse | Walnuts | Walnuss, Baumnuss | walnut | low | nuts birch histamine fatty | 2104 | Herbe Nüsse mit vielen ungesättigten Fetten. | Slightly bitter nuts, rich in unsaturated fats.
2102 | Haselnüsse | Hazelnuts | Haselnuss, gemahlene Haselnüsse | hazelnut | 20 g | nuts birch galactans fatty | 2101 2104 | Aromatische Nüsse für Kuchen und Aufstriche. | Aromatic nuts for cakes and spreads.
2103 | Erdnüsse | Peanuts | Erdnuss, geröstete Erdnüsse | peanut, roasted peanuts | low | peanut fatty | - | Botanisch eine Hülsenfrucht, meist geröstet. Oft mit Spuren von Nüssen: Lies die Zutatenliste. | Botanically a pulse, usually roasted. Often with traces of nuts: read the label.
2104 | Macadamianüsse | Macadamia nuts | Macadamia | macadamias | low | nuts fatty | 2101 2105 | Buttrige, sehr fettreiche Nüsse. | Buttery nuts with a very high fat content.
2105 | Pekannüsse | Pecan nuts | Pekannuss | pecans | low | nuts fatty | 2101 2104 | Milde Verwandte der Walnuss. | A mild relative of the walnut.
2106 | Paranüsse | Brazil nuts | Paranuss | Brazil nut | low | nuts fatty | 2101 2104 | Große Nüsse mit viel Selen. | Large nuts with plenty of selenium.
2107 | Cashewkerne | Cashews | Cashewnüsse, Kaschu | cashew nuts | high | nuts galactans fructans fatty | 2101 2104 | Weiche, süßliche Kerne für Snacks und Currys. | Soft, sweet kernels for snacks and curries.
2108 | Pistazien | Pistachios | Pistazie | pistachio nuts | high | nuts galactans fructans fatty | 2101 2105 | Grüne Kerne in heller Schale, oft gesalzen. | Green kernels in a pale shell, often salted.
2109 | Leinsamen | Linseed | Leinsaat, geschroteter Leinsamen | flaxseed, flax seeds | 15 g | galactans | 2110 | Kleine Samen, die in Flüssigkeit quellen. | Small seeds that swell in liquid.
2110 | Chiasamen | Chia seeds | Chia | chia | low | - | 2109 2111 | Samen, die mit Wasser ein Gel bilden. | Seeds that form a gel with water.
2111 | Kürbiskerne | Pumpkin seeds | Kürbiskern | pepitas | low | fatty | 2112 | Grüne Kerne mit nussigem Geschmack. Oft mit Spuren von Nüssen: Lies die Zutatenliste. | Green seeds with a nutty taste. Often with traces of nuts: read the label.
2112 | Sonnenblumenkerne | Sunflower seeds | Sonnenblumenkern | sunflower kernels | low | ragweed fatty | 2111 | Milde Kerne für Brot, Müsli und Salat. Oft mit Spuren von Nüssen: Lies die Zutatenliste. | Mild seeds for bread, muesli and salad. Often with traces of nuts: read the label.
2113 | Sesam | Sesame | Sesamsamen, Sesamsaat | sesame seeds | low | sesame fatty | 2111 2112 | Kleine Samen, geröstet besonders aromatisch. | Small seeds, most aromatic when toasted.
2114 | Pinienkerne | Pine nuts | Pinienkern | pine kernels | low | nuts fatty | 2112 2101 | Weiche Kerne, bekannt aus Pesto. | Soft kernels, known from pesto.
2115 | Kokosraspeln | Desiccated coconut | Kokosnuss, Kokosflocken | coconut, coconut flakes | 30 g | sorbitol fatty | 2110 | Getrocknetes, geriebenes Kokosfleisch. | Dried and grated coconut flesh.
2116 | Maronen | Chestnuts | Esskastanien, Edelkastanien, Maroni | sweet chestnuts | low | latex birch | 3186 | Stärkereiche Nussfrucht, geröstet oder gekocht. | A starchy nut, roasted or boiled.
2117 | Mohn | Poppy seeds | Mohnsamen, Backmohn | poppy seed | low | - | 2110 | Feine, blaugraue Samen zum Backen. | Fine, blue-grey seeds for baking.
2118 | Flohsamenschalen | Psyllium husk | Flohsamen | psyllium, ispaghula husk | low | - | 2110 2109 | Samenschalen, die viel Wasser binden. | Seed husks that bind a lot of water.
2119 | Studentenfutter | Trail mix | Nussmischung, Nuss-Frucht-Mix | nuts and raisins, mixed nuts | high | nuts peanut birch fructose fructans fatty sulphites | 2101 2111 | Mischung aus Nüssen und Rosinen. | A mix of nuts and raisins.
2120 | Hanfsamen | Hemp seeds | Geschälte Hanfsamen | hulled hemp seeds | low | fatty | 2111 2112 | Weiche Samen mit mildem, nussigem Geschmack. | Soft seeds with a mild, nutty taste.
`;
