/** One food per line; groups.ts tells what the columns mean. */
export const fruit = `
3005 | Apfel | Apple | Äpfel, Apfelspalten, Apfelschnitze | apples, apple slices | high | fructose sorbitol birch | 2992 1118 | Knackiges Kernobst, das roh, gedünstet oder gebacken schmeckt. | A crisp fruit that is good raw, stewed or baked.
3272 | Banane | Banana | Bananen | bananas | 100 g | fructans latex ragweed | 1118 1112 | Weiche, süße Frucht. Mit der Reife steigt der Zuckergehalt. | A soft, sweet fruit. Its sugar content rises as it ripens.
2992 | Orange | Orange | Orangen, Apfelsine | oranges | low | acidic | 1116 1112 | Saftige Zitrusfrucht mit viel Vitamin C. | A juicy citrus fruit with plenty of vitamin C.
3012 | Erdbeeren | Strawberries | Erdbeere | strawberry | 75 g | histamine birch | 1103 1102 | Süße Sommerfrüchte für Kuchen, Müsli und Dessert. | Sweet summer fruit for cakes, muesli and desserts.
3018 | Zitrone | Lemon | Zitronen, Zitronensaft | lemons, lemon juice | low | acidic | 1117 2413 | Saure Zitrusfrucht, deren Saft und Schale zum Würzen dienen. | A sour citrus fruit. Juice and zest are used for flavour.
1101 | Birne | Pear | Birnen | pears | high | fructose sorbitol birch | 1118 2992 | Süßes, saftiges Kernobst mit wenig Säure. | A sweet, juicy fruit with little acid.
1102 | Heidelbeeren | Blueberries | Blaubeeren, Heidelbeere | blueberry, bilberries | low | - | 1103 3012 | Kleine blaue Beeren mit süß-herbem Geschmack. | Small blue berries, sweet with a slight tang.
1103 | Himbeeren | Raspberries | Himbeere | raspberry | low | histamine | 1102 3012 | Zarte, aromatische Beeren, frisch oder tiefgekühlt. | Delicate, aromatic berries, fresh or frozen.
1104 | Brombeeren | Blackberries | Brombeere | blackberry | high | sorbitol | 1102 1103 | Dunkle Beeren mit kräftigem Aroma. | Dark berries with a strong aroma.
1105 | Johannisbeeren, rot | Redcurrants | Johannisbeere, Ribisel, Träuble | redcurrant | 80 g | acidic fructans | 1103 1102 | Kleine, säuerliche Beeren für Gelee und Kuchen. | Small, tart berries for jelly and cakes.
1106 | Johannisbeeren, schwarz | Blackcurrants | Schwarze Ribisel, Cassis | blackcurrant | high | fructose acidic | 1102 1105 | Herbe Beeren mit viel Vitamin C. | Tart berries with plenty of vitamin C.
1107 | Stachelbeeren | Gooseberries | Stachelbeere | gooseberry | low | acidic | 1102 1128 | Säuerliche Sommerbeeren mit fester Haut. | Tart summer berries with a firm skin.
1108 | Kirschen | Cherries | Süßkirschen, Sauerkirschen, Kirsche | cherry, sour cherries | high | fructose sorbitol birch | 1102 1118 | Steinobst, süß zum Naschen oder sauer zum Backen. | A stone fruit, sweet for snacking or sour for baking.
1109 | Pfirsich | Peach | Pfirsiche | peaches | high | sorbitol birch latex | 1115 2992 | Saftiges Steinobst mit samtiger Haut. | A juicy stone fruit with velvety skin.
1110 | Nektarine | Nectarine | Nektarinen | nectarines | high | sorbitol birch | 1115 2992 | Glatthäutige Verwandte des Pfirsichs. | A smooth-skinned relative of the peach.
1111 | Aprikose | Apricot | Aprikosen, Marille | apricots | high | sorbitol birch | 1115 1112 | Kleines Steinobst mit süß-säuerlichem Fleisch. | A small stone fruit with sweet, slightly tart flesh.
1112 | Kiwi | Kiwi | Kiwis, Kiwifrucht | kiwi fruit, kiwis | low | acidic birch latex | 2992 1115 | Grüne oder gelbe Frucht mit vielen kleinen Kernen. | A green or yellow fruit with many small seeds.
1113 | Pflaume | Plum | Pflaumen, Zwetschge, Zwetschke | plums | high | sorbitol fructans birch | 1118 1102 | Steinobst für Kuchen, Mus und zum Sofortessen. | A stone fruit for cakes, purée and eating fresh.
1114 | Mirabellen | Mirabelle plums | Mirabelle | mirabelles | high | sorbitol birch | 1118 1102 | Kleine gelbe Pflaumen mit honigsüßem Fleisch. | Small yellow plums with honey-sweet flesh.
1115 | Papaya | Papaya | Papayas, Baummelone | pawpaw | low | latex histamine | 1119 2992 | Weiche Tropenfrucht mit orangem Fleisch. | A soft tropical fruit with orange flesh.
1116 | Mandarine | Mandarin | Mandarinen, Clementine, Satsuma | clementine, tangerine, satsuma | low | acidic | 2992 1112 | Kleine Zitrusfrucht, die sich leicht schälen lässt. | A small citrus fruit that peels easily.
1117 | Limette | Lime | Limetten, Limettensaft | limes, lime juice | low | acidic | 3018 2413 | Grüne, aromatische Verwandte der Zitrone. | A green, aromatic relative of the lemon.
1118 | Weintrauben | Grapes | Trauben, Traube, Tafeltrauben | grape, table grapes | 30 g | fructose | 1102 3012 | Süße Beeren, mit oder ohne Kerne. | Sweet berries, with or without seeds.
1119 | Cantaloupe-Melone | Cantaloupe melon | Zuckermelone, Melone | melon, rockmelon | low | ragweed | 1115 3012 | Süße Melone mit orangem Fleisch. | A sweet melon with orange flesh.
1120 | Honigmelone | Honeydew melon | Melone, gelbe Melone | melon, honeydew | 90 g | fructose ragweed | 1119 1115 | Sehr süße Melone mit hellem Fleisch. | A very sweet melon with pale flesh.
1121 | Wassermelone | Watermelon | Wassermelonen, Melone | melon | high | fructose mannitol ragweed | 1119 3012 | Besteht fast nur aus Wasser und schmeckt kühl am besten. | Almost all water, and best when cool.
1122 | Mango | Mango | Mangos | mangoes | high | fructose latex | 1115 1112 | Süße Tropenfrucht mit großem, flachem Kern. | A sweet tropical fruit with a large, flat stone.
1123 | Ananas | Pineapple | Ananasstücke | pineapple chunks | low | acidic histamine latex | 1115 2992 | Tropenfrucht mit süß-saurem Saft, frisch oder aus der Dose. | A tropical fruit with sweet and sour juice, fresh or tinned.
1124 | Grapefruit | Grapefruit | Grapefruits, Pampelmuse | grapefruits | 80 g | acidic fructans | 2992 1116 | Herb-saure Zitrusfrucht mit gelbem oder rotem Fleisch. | A bitter-sour citrus fruit with yellow or red flesh.
1125 | Granatapfel | Pomegranate | Granatapfelkerne | pomegranate seeds | 45 g | fructans fructose | 1103 1102 | Gegessen werden die saftigen, roten Kerne. | The juicy red seeds are eaten.
1126 | Feige | Fig | Feigen, frische Feigen | figs, fresh figs | high | fructose latex | 1102 3012 | Weiche, süße Frucht mit vielen kleinen Kernen. | A soft, sweet fruit with many small seeds.
1127 | Passionsfrucht | Passion fruit | Maracuja | maracuja | low | acidic latex | 1112 1123 | Säuerliches, duftendes Fruchtmark mit knackigen Kernen. | Tart, fragrant pulp with crunchy seeds.
1128 | Rhabarber | Rhubarb | Rhabarberkompott | rhubarb stalks | low | acidic | 3012 1107 | Saure Stangen, die nur gegart gegessen werden. | Sour stalks that are only eaten cooked.
1129 | Kaki | Persimmon | Kakifrucht, Sharon, Persimon | kaki, Sharon fruit | 60 g | fructose | 1115 1119 | Süße, weiche Frucht, reif fast wie Gelee. | A sweet, soft fruit, almost like jelly when ripe.
1130 | Litschi | Lychee | Litschis, Lychee | lychees, litchi | high | sorbitol | 1118 1112 | Weiße, saftige Frucht in einer rauen Schale. | A white, juicy fruit in a rough shell.
1131 | Drachenfrucht | Dragon fruit | Pitahaya, Pitaya | pitaya | low | - | 1112 1115 | Milde Frucht mit weißem oder pinkem Fleisch. | A mild fruit with white or pink flesh.
1132 | Cranberrys | Cranberries | Moosbeeren, Preiselbeeren | cranberry, lingonberries | low | acidic | 1102 1105 | Sehr herbe Beeren, meist gekocht oder gesüßt. | Very tart berries, usually cooked or sweetened.
1133 | Quitte | Quince | Quitten | quinces | high | sorbitol birch | 1128 1107 | Hartes, duftendes Kernobst für Gelee und Kompott. | A hard, fragrant fruit for jelly and compote.
1134 | Rosinen | Raisins | Sultaninen, Korinthen | sultanas, currants | high | fructose fructans sulphites | 1137 1102 | Getrocknete Weintrauben für Gebäck und Müsli. | Dried grapes for baking and muesli.
1135 | Datteln | Dates | Dattel, Medjool | Medjool dates | high | fructans fructose | 1137 3272 | Sehr süße Früchte, meist getrocknet gegessen. | Very sweet fruit, mostly eaten dried.
1136 | Trockenpflaumen | Prunes | Backpflaumen, Dörrpflaumen | dried plums | high | sorbitol fructans fructose | 1137 1112 | Getrocknete Pflaumen, ganz oder eingeweicht. | Dried plums, eaten as they are or soaked.
1137 | Bananenchips | Banana chips | Getrocknete Banane | dried banana | low | fatty latex | 3272 | Dünne Bananenscheiben, getrocknet und frittiert. | Thin slices of banana, dried and fried.
1138 | Getrocknete Aprikosen | Dried apricots | Trockenaprikosen, Dörrmarillen | dried apricot | high | sorbitol fructans sulphites birch fructose | 1137 1115 | Weiche Trockenfrüchte, oft geschwefelt. | Soft dried fruit, often treated with sulphur.
1139 | Getrocknete Feigen | Dried figs | Trockenfeigen | dried fig | high | fructans fructose | 1137 1102 | Süße Trockenfrüchte mit vielen Kernchen. | Sweet dried fruit with many small seeds.
1140 | Apfelmus | Apple sauce | Apfelmark, Apfelkompott | apple purée, stewed apple | high | fructose sorbitol | 1128 3272 | Gekochte, fein pürierte Äpfel. | Cooked apples, finely puréed.
1141 | Holunderbeeren | Elderberries | Holunder, Fliederbeeren | elderberry | low | - | 1102 1132 | Dunkle Beeren, die nur gekocht verzehrt werden. | Dark berries that are only eaten cooked.
1142 | Obstsalat | Fruit salad | Gemischtes Obst, Früchtebecher | mixed fruit, fruit cup | high | fructose sorbitol acidic | 2992 3012 | Gemischtes, klein geschnittenes Obst der Saison. | Mixed seasonal fruit, cut into pieces.
`;
