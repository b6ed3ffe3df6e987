/** One food per line; groups.ts tells what the columns mean. */
export const sweets = `
3135 | Schokolade | Chocolate | Milchschokolade, Vollmilchschokolade, Schoki | milk chocolate, chocolate bar | 30 g | milk lactose soy caffeine fatty nuts | 2501 2503 | Kakao, Zucker und Milchpulver in Tafelform. | Cocoa, sugar and milk powder in a bar.
3132 | Zucker | Sugar | Haushaltszucker, Rohrzucker, Puderzucker | white sugar, brown sugar, icing sugar | low | - | 2412 2525 | Kristallzucker aus Rüben oder Zuckerrohr. | Crystal sugar from beet or cane.
2501 | Zartbitterschokolade | Dark chocolate | Bitterschokolade, dunkle Schokolade | bitter chocolate | low | soy caffeine fatty | 2503 | Schokolade mit hohem Kakaoanteil. Oft mit Spuren von Milch und Nüssen: Lies die Zutatenliste. | Chocolate with a high share of cocoa. Often with traces of milk and nuts: read the label.
2502 | Weiße Schokolade | White chocolate | Weiße Kuvertüre | white chocolate bar | 30 g | milk lactose soy fatty | 2501 | Süßigkeit aus Kakaobutter, Milch und Zucker. Oft mit Spuren von Nüssen: Lies die Zutatenliste. | A sweet made of cocoa butter, milk and sugar. Often with traces of nuts: read the label.
2503 | Fruchtgummi | Gummy sweets | Gummibärchen, Weingummi | jelly sweets, gummy bears | 30 g | animal acidic | 2504 | Elastische Süßigkeit mit Fruchtgeschmack. | Chewy sweets with a fruit flavour.
2504 | Bonbons | Boiled sweets | Bonbon, Lutscher, Karamellbonbon | hard candy, lollipop | low | - | 2503 2525 | Gekochter Zucker mit Aroma zum Lutschen. Karamellbonbons enthalten meist Milch: Lies die Zutatenliste. | Boiled sugar with flavouring, for sucking. Toffees mostly hold milk: read the label.
2505 | Zuckerfreie Bonbons | Sugar-free sweets | Bonbons ohne Zucker, Pfefferminz zuckerfrei | sugar-free mints | high | sorbitol mannitol | 2504 2503 | Mit Zuckeraustauschstoffen gesüßte Bonbons. | Sweets made with sugar alcohols.
2506 | Kekse | Biscuits | Plätzchen, Butterkekse, Keks | cookies, shortbread | 20 g | wheat fructans milk egg nuts | 2507 1326 | Kleines, trockenes Gebäck. | Small, dry baked treats.
2507 | Glutenfreie Kekse | Gluten-free biscuits | Kekse ohne Gluten | gluten-free cookies | low | egg milk | 1326 | Gebäck aus glutenfreien Mehlen. | Biscuits made from gluten-free flours.
2508 | Sorbet | Sorbet | Fruchteis, Zitroneneis, Wassereis | lemon sorbet, water ice, ice lolly | 50 g | acidic fructose | 2522 | Eis aus Frucht, Wasser und Zucker. | Ice made from fruit, water and sugar.
2509 | Eiscreme | Ice cream | Eis, Vanilleeis, Milcheis, Speiseeis | vanilla ice cream, gelato | high | milk lactose egg fatty | 2508 1705 | Gefrorene Creme aus Milch, Sahne und Zucker. | A frozen cream of milk, cream and sugar.
2510 | Lakritz | Liquorice | Lakritze, Salmiak | licorice | high | wheat fructans | 2503 2504 | Süßigkeit mit dem Saft der Süßholzwurzel. | Sweets with the juice of liquorice root.
2511 | Marzipan | Marzipan | Marzipanrohmasse | almond paste | high | nuts birch galactans | 2504 | Masse aus Mandeln und Zucker. | A paste of almonds and sugar.
2512 | Müsliriegel | Muesli bar | Getreideriegel, Fruchtriegel | cereal bar, granola bar | high | gluten nuts fructose fructans peanut milk soy | 2101 | Riegel aus Getreide, Honig und Trockenfrüchten. | A bar of cereal, honey and dried fruit.
2513 | Proteinriegel | Protein bar | Eiweißriegel | sports bar | high | milk soy nuts sorbitol fructans lactose | 2501 2101 | Eiweißreicher Riegel, oft mit Süßungsmitteln. | A bar high in protein, often with sweeteners.
2514 | Popcorn | Popcorn | Puffmais | popped corn | low | - | 1325 2518 | Aufgepoppte Maiskörner, süß oder salzig. | Popped maize, sweet or salty.
2515 | Salzstangen | Pretzel sticks | Salzbrezeln, Salzgebäck | salted sticks, pretzels | high | wheat fructans | 2517 1326 | Dünnes, knuspriges Laugengebäck mit Salz. | Thin, crisp sticks with salt.
2516 | Erdnussflips | Peanut puffs | Flips | peanut snacks | low | peanut fatty | 2517 2514 | Luftiger Maissnack mit Erdnuss. Oft mit Spuren von Nüssen: Lies die Zutatenliste. | A light maize snack with peanut. Often with traces of nuts: read the label.
2517 | Kartoffelchips | Potato crisps | Chips | potato chips, crisps | low | fatty | 2514 2518 | Dünne, frittierte Kartoffelscheiben. | Thin, deep-fried slices of potato.
2518 | Tortillachips | Tortilla chips | Nachos, Maischips | nachos, corn chips | low | fatty | 2514 2517 | Knusprige Dreiecke aus Maismehl. | Crisp triangles of maize flour.
2519 | Lebkuchen | Gingerbread | Pfefferkuchen, Printen | German gingerbread | high | wheat fructans fructose nuts egg | - | Würziges Weihnachtsgebäck mit Honig. | A spiced Christmas bake with honey.
2520 | Waffeln | Waffles | Belgische Waffel, Herzwaffel | Belgian waffle | high | wheat fructans egg milk fatty lactose | 1418 2507 | Teig aus dem heißen Waffeleisen. | Batter baked in a hot waffle iron.
2521 | Schokoriegel | Chocolate bar | Karamellriegel, Schokowaffel | caramel bar, candy bar | high | milk lactose soy wheat nuts fatty peanut egg | 2501 2507 | Riegel mit Karamell, Waffel oder Nüssen. | A bar with caramel, wafer or nuts.
2522 | Götterspeise | Jelly | Wackelpudding, Gelee | gelatine dessert | low | animal | 2508 2503 | Fruchtig-süßes Gelee aus Gelatine. | A sweet, fruity dessert set with gelatine.
2523 | Süßstoff | Sweetener | Saccharin, Stevia, Sucralose | stevia, saccharin, sucralose | low | - | 3132 2525 | Süßt ohne Zucker in sehr kleinen Mengen. | Sweetens without sugar in very small amounts.
2524 | Xylit | Xylitol | Birkenzucker, Erythrit, Zuckeraustauschstoff | birch sugar, erythritol | high | sorbitol | 3132 2523 | Süß schmeckender Zuckeralkohol. | A sugar alcohol with a sweet taste.
2525 | Traubenzucker | Dextrose | Glukose, Dextrose | glucose | low | - | 3132 2504 | Einfacher Zucker als Pulver oder Täfelchen. | A simple sugar, as a powder or tablets.
2526 | Pralinen | Filled chocolates | Praline, Konfekt | pralines, truffles | high | milk lactose nuts soy fatty | 2501 3135 | Kleine gefüllte Schokoladen. | Small chocolates with a filling.
2527 | Cracker | Crackers | Salzcracker, Käsegebäck | savoury crackers | 20 g | wheat fructans milk | 1326 1410 | Dünnes, salziges Gebäck. | Thin, salty biscuits.
2528 | Kaugummi | Chewing gum | Zuckerfreier Kaugummi | gum, sugar-free gum | high | sorbitol mannitol | 2504 2308 | Meist mit Zuckeraustauschstoffen gesüßt. | Usually sweetened with sugar alcohols.
`;
