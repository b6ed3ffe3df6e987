/** One food per line; groups.ts tells what the columns mean. */
export const dairy = `
3140 | Milch | Milk | Kuhmilch, Vollmilch, fettarme Milch, H-Milch | cow's milk, whole milk, semi-skimmed milk | high | milk lactose | 1501 | Kuhmilch, frisch oder haltbar, mit unterschiedlichem Fettgehalt. | Cow's milk, fresh or long-life, with varying fat content.
3044 | Joghurt | Yoghurt | Naturjoghurt, Jogurt | yogurt, plain yoghurt | high | milk lactose | 1502 1705 | Mit Bakterienkulturen gesäuerte Milch. | Milk soured with bacterial cultures.
3102 | Quark | Quark | Speisequark, Magerquark, Topfen | curd cheese, low-fat quark | high | milk lactose | 1503 1502 | Frischer, säuerlicher Weißkäse mit viel Eiweiß. | A fresh, tangy curd cheese, high in protein.
3041 | Sahne | Cream | Schlagsahne, Rahm, Obers, Süßrahm | whipping cream, double cream | 60 ml | milk lactose fatty | 1504 1710 | Fettreicher Teil der Milch, flüssig oder geschlagen. | The fat-rich part of milk, liquid or whipped.
3096 | Ei | Egg | Eier, Hühnerei, Spiegelei, Rührei, Frühstücksei | eggs, fried egg, scrambled eggs, boiled egg | low | egg | 1511 | Vielseitiges Hühnerei, gekocht, gebraten oder im Teig. | A versatile hen's egg, boiled, fried or in a batter.
1501 | Laktosefreie Milch | Lactose-free milk | L-Milch, Milch ohne Laktose | milk without lactose | low | milk | 1703 | Kuhmilch, deren Milchzucker bereits gespalten ist. | Cow's milk whose milk sugar has already been split.
1502 | Laktosefreier Joghurt | Lactose-free yoghurt | Joghurt ohne Laktose | lactose-free yogurt | low | milk | 1705 1503 | Joghurt, dessen Milchzucker bereits gespalten ist. | Yoghurt whose milk sugar has already been split.
1503 | Laktosefreier Quark | Lactose-free quark | Quark ohne Laktose | lactose-free curd cheese | low | milk | 1502 | Quark, dessen Milchzucker bereits gespalten ist. | Quark whose milk sugar has already been split.
1504 | Laktosefreie Sahne | Lactose-free cream | Sahne ohne Laktose | cream without lactose | low | milk fatty | 1710 | Sahne, deren Milchzucker bereits gespalten ist. | Cream whose milk sugar has already been split.
1505 | Buttermilch | Buttermilk | Reine Buttermilch | cultured buttermilk | high | milk lactose | 1502 1501 | Säuerliches, fettarmes Getränk aus der Butterherstellung. | A tangy, low-fat drink left over from butter making.
1506 | Kefir | Kefir | Milchkefir | milk kefir | high | milk lactose histamine | 1502 1705 | Leicht prickelndes Sauermilchgetränk. | A slightly sparkling fermented milk drink.
1507 | Griechischer Joghurt | Greek yoghurt | Sahnejoghurt, Joghurt griechischer Art | Greek yogurt | 80 g | milk lactose fatty | 1502 1705 | Abgetropfter, cremiger Joghurt. | Strained, creamy yoghurt.
1508 | Fruchtjoghurt | Fruit yoghurt | Erdbeerjoghurt, Joghurt mit Früchten | strawberry yogurt, flavoured yoghurt | high | milk lactose fructose | 1502 3012 | Joghurt mit Fruchtzubereitung und Zucker. | Yoghurt with fruit preparation and sugar.
1509 | Skyr | Skyr | Isländischer Joghurt | Icelandic yoghurt | high | milk lactose | 1503 1502 | Sehr eiweißreiches, festes Milchprodukt aus Island. | A firm, protein-rich dairy product from Iceland.
1510 | Saure Sahne | Sour cream | Sauerrahm, Schmand, Crème fraîche | crème fraîche, soured cream | 40 g | milk lactose fatty | 1504 3052 | Gesäuerte Sahne für Dips und Suppen. | Soured cream for dips and soups.
1511 | Eiklar | Egg white | Eiweiß, Eischnee | egg whites | low | egg | 3096 | Der klare Teil des Eis, fast fettfrei. | The clear part of the egg, almost free of fat.
1512 | Ziegenmilch | Goat's milk | Milch von der Ziege | goat milk | high | milk lactose | 1501 | Kräftige Milch mit ähnlich viel Milchzucker wie Kuhmilch. | A strong milk with about as much milk sugar as cow's milk.
1513 | Kondensmilch | Evaporated milk | Kaffeesahne, Dosenmilch | condensed milk, coffee creamer | high | milk lactose | 1504 1710 | Eingedickte Milch für Kaffee und Desserts. | Thickened milk for coffee and desserts.
1514 | Pudding | Custard pudding | Vanillepudding, Schokopudding, Grießpudding | vanilla pudding, chocolate pudding, custard | high | milk lactose wheat | 1705 2508 | Süße, mit Stärke gebundene Milchspeise. | A sweet milk dessert thickened with starch.
1515 | Milchreis | Rice pudding | Reisbrei | milk rice | high | milk lactose | 1311 | In Milch weich gekochter Rundkornreis. | Short-grain rice cooked in milk until soft.
1516 | Kakao | Hot chocolate | Trinkschokolade, Kakaogetränk | cocoa, drinking chocolate | high | milk lactose caffeine | 1501 2614 | Warme oder kalte Milch mit Kakaopulver. | Warm or cold milk with cocoa powder.
1517 | Molke | Whey | Molkedrink | whey drink | high | milk lactose | 1501 3705 | Flüssigkeit, die bei der Käseherstellung übrig bleibt. | The liquid left over from making cheese.
1518 | Wachteleier | Quail eggs | Wachtelei | quail egg | low | egg | 3096 1511 | Kleine, gesprenkelte Eier mit feinem Geschmack. | Small, speckled eggs with a delicate taste.
`;
