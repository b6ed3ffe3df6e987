/** One food per line; groups.ts tells what the columns mean. */
export const grains = `
3186 | Kartoffeln | Potatoes | Kartoffel, Erdäpfel, Salzkartoffeln, Pellkartoffeln | potato, boiled potatoes | low | - | 3275 1307 | Stärkereiche Knollen, gekocht, gebacken oder gestampft. | Starchy tubers, boiled, baked or mashed.
3739 | Nudeln | Pasta | Pasta, Spaghetti, Penne, Teigwaren | spaghetti, penne, noodles | high | wheat fructans | 1304 1305 | Teigwaren aus Hartweizen in vielen Formen. | Durum wheat pasta in many shapes.
3275 | Reis | Rice | Weißer Reis, Langkornreis, Basmati | white rice, basmati | low | - | 3186 1308 | Mild schmeckende Körner, Beilage in vielen Küchen. | Mild grains, a side dish in many cuisines.
5504 | Haferflocken | Oats | Haferbrei, Porridge, zarte Haferflocken | porridge oats, oatmeal, rolled oats | low | gluten | 1311 1309 | Gewalzte Haferkörner für Müsli und Brei. | Rolled oat grains for muesli and porridge.
1301 | Naturreis | Brown rice | Vollkornreis, brauner Reis | wholegrain rice | low | - | 3275 1307 | Reis mit Silberhäutchen, kräftiger im Biss. | Rice with its bran, firmer to the bite.
1302 | Vollkornnudeln | Wholemeal pasta | Vollkornspaghetti, Vollkornpasta | wholewheat pasta | high | wheat fructans | 1304 1301 | Nudeln aus dem ganzen Weizenkorn. | Pasta made from the whole wheat grain.
1303 | Eiernudeln | Egg noodles | Bandnudeln, Tagliatelle, Spätzle | tagliatelle, spaetzle | high | wheat egg fructans | 1304 1305 | Nudeln aus Weizen und Ei. | Noodles made from wheat and egg.
1304 | Glutenfreie Nudeln | Gluten-free pasta | Maisnudeln, Nudeln aus Mais und Reis | corn pasta, rice pasta | low | - | 1305 3275 | Nudeln aus Mais, Reis oder Quinoa. | Pasta made from maize, rice or quinoa.
1305 | Reisnudeln | Rice noodles | Glasnudeln aus Reis, Pho-Nudeln | vermicelli, pad thai noodles | low | - | 3275 1304 | Zarte Nudeln aus Reismehl und Wasser. | Delicate noodles made from rice flour and water.
1306 | Gnocchi | Gnocchi | Kartoffelnocken | potato dumplings | 75 g | wheat fructans egg | 3186 1304 | Kleine Nocken aus Kartoffeln und Weizenmehl. | Small dumplings of potato and wheat flour.
1307 | Quinoa | Quinoa | Inkareis | quinoa grains | low | - | 3275 1308 | Nussige Samen, die wie Reis gekocht werden. | Nutty seeds that are cooked like rice.
1308 | Hirse | Millet | Goldhirse, Hirsebrei | golden millet | low | - | 1307 3275 | Kleine gelbe Körner für Brei und Beilagen. | Small yellow grains for porridge and side dishes.
1309 | Buchweizen | Buckwheat | Buchweizengrütze | kasha | low | - | 1307 1308 | Nussige Samen, die trotz des Namens kein Weizen sind. | Nutty seeds that are not wheat, despite the name.
1310 | Polenta | Polenta | Maisgrieß, Maisbrei | cornmeal, grits | low | - | 3186 3275 | Brei aus Maisgrieß, weich oder als feste Schnitte. | Maize porridge, soft or set and sliced.
1311 | Reisflocken | Rice flakes | Reisbrei | rice porridge | low | - | 1308 | Fein gewalzter Reis, der schnell quillt. | Finely rolled rice that swells quickly.
1312 | Couscous | Couscous | Kuskus | cous cous | high | wheat fructans | 1307 1308 | Kleine Kügelchen aus Weizengrieß. | Small grains made from wheat semolina.
1313 | Bulgur | Bulgur | Weizengrütze | bulgur wheat | high | wheat fructans | 1307 1309 | Vorgegarter, geschroteter Weizen. | Parboiled, cracked wheat.
1314 | Dinkel | Spelt | Dinkelkörner, Dinkelreis | spelt grain | 75 g | wheat fructans | 1301 1309 | Alte Weizenart mit nussigem Geschmack. | An old kind of wheat with a nutty taste.
1315 | Grünkern | Green spelt | Grünkernschrot | freekeh | high | wheat fructans | 1301 1309 | Unreif geernteter, gedörrter Dinkel. | Spelt that is harvested green and dried.
1316 | Gerstengraupen | Pearl barley | Graupen, Rollgerste | barley | high | gluten fructans | 3275 1309 | Geschälte Gerste für Suppen und Risotto. | Hulled barley for soups and risotto.
1317 | Grieß | Semolina | Weichweizengrieß, Grießbrei | cream of wheat | high | wheat fructans | 1310 1311 | Grob gemahlener Weizen für Brei und Klößchen. | Coarsely ground wheat for porridge and dumplings.
1318 | Weizenmehl | Wheat flour | Mehl, Mehl Type 405 | flour, plain flour | high | wheat fructans | 1320 1321 | Fein gemahlener Weizen zum Backen und Binden. | Finely ground wheat for baking and thickening.
1319 | Roggenmehl | Rye flour | Roggenvollkornmehl | wholemeal rye flour | high | gluten fructans | 1320 1309 | Kräftiges Mehl für dunkle Brote. | A hearty flour for dark breads.
1320 | Reismehl | Rice flour | Mehl aus Reis | ground rice | low | - | 1321 1309 | Feines Mehl, das auch Saucen bindet. | A fine flour that also thickens sauces.
1321 | Speisestärke | Cornflour | Maisstärke, Kartoffelstärke | cornstarch, potato starch | low | - | 1320 1310 | Geschmacksneutrales Bindemittel. | A thickener without a taste of its own.
1322 | Müsli mit Trockenfrüchten | Muesli with dried fruit | Früchtemüsli, Müsli | fruit muesli | high | wheat fructose fructans nuts sulphites | 5504 1324 | Getreideflocken mit Nüssen und Trockenobst. | Cereal flakes with nuts and dried fruit.
1323 | Knuspermüsli | Granola | Crunchy, Granola | crunchy muesli | high | wheat fructans nuts | 5504 1324 | Mit Öl und Zucker gebackene Haferflocken, meist mit Weizen. | Oats baked with oil and sugar, mostly with wheat.
1324 | Cornflakes | Cornflakes | Maisflocken, Frühstücksflocken | corn flakes, breakfast cereal | low | gluten | 5504 1325 | Knusprige Maisflocken, meist mit Gerstenmalz. | Crisp maize flakes, usually with barley malt.
1325 | Puffreis | Puffed rice | Gepuffter Reis, Reispops | puffed rice cereal | low | - | 1326 | Luftig aufgeblähte Reiskörner. | Light, popped grains of rice.
1326 | Reiswaffeln | Rice cakes | Reiswaffel, Reiscracker | puffed rice cakes | low | - | 1410 1325 | Runde Scheiben aus gepufftem Reis. | Round slices of puffed rice.
1327 | Pommes frites | Chips | Pommes, Fritten, Ofenpommes | French fries, fries | little | fatty | 3186 | Kartoffelstäbchen aus der Fritteuse oder dem Ofen. | Potato sticks, deep-fried or baked.
1328 | Kartoffelpüree | Mashed potato | Kartoffelbrei, Stampfkartoffeln, Kartoffelstock | mash | 150 g | lactose milk | 3186 1310 | Gestampfte Kartoffeln mit Milch und Butter. | Potatoes mashed with milk and butter.
1329 | Bratkartoffeln | Fried potatoes | Röstkartoffeln, Rösti | hash browns, sauté potatoes | low | fatty | 3186 1327 | In der Pfanne knusprig gebratene Kartoffeln. | Potatoes fried in the pan until crisp.
1330 | Kartoffelknödel | Potato dumplings | Klöße, Knödel, Kartoffelklöße | dumplings | low | wheat egg | 3186 | Runde Klöße aus Kartoffelteig, meist mit Ei und Weizenmehl. | Round dumplings made from potato dough, mostly with egg and wheat flour.
1331 | Semmelknödel | Bread dumplings | Knödel, Brotklöße | dumplings | high | wheat fructans egg milk lactose | 1330 3186 | Klöße aus altbackenen Brötchen, Milch und Ei. | Dumplings of stale rolls, milk and egg.
1332 | Glasnudeln | Glass noodles | Mungbohnennudeln | cellophane noodles | low | - | 1305 3275 | Durchsichtige Nudeln aus Stärke. | Clear noodles made from starch.
1333 | Haferkleie | Oat bran | Kleie | bran | 30 g | gluten fructans | 5504 2109 | Randschichten des Haferkorns mit vielen Ballaststoffen. | The outer layers of the oat grain, high in fibre.
1334 | Weizenkleie | Wheat bran | Kleie | bran | high | wheat fructans | 1333 2109 | Randschichten des Weizenkorns mit vielen Ballaststoffen. | The outer layers of the wheat grain, high in fibre.
`;
