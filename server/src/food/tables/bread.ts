/** One food per line; groups.ts tells what the columns mean. */
export const bread = `
3093 | Brot | Bread | Mischbrot, Graubrot, Weizenmischbrot, Scheibe Brot | mixed wheat bread, slice of bread | high | wheat fructans | 1401 1402 | Brot aus Weizen und Roggen, der Alltag im Brotkorb. | Bread from wheat and rye, an everyday loaf.
3094 | Vollkornbrot | Wholemeal bread | Weizenvollkornbrot, Schwarzbrot | wholegrain bread, brown bread | high | wheat fructans | 1401 1402 | Kräftiges Brot aus dem ganzen Korn. | A hearty bread made from the whole grain.
3196 | Brötchen | Bread roll | Semmel, Schrippe, Weck, Weckle, Rundstück | roll, bun, white roll | high | wheat fructans | 1403 1402 | Kleines Weizengebäck mit knuspriger Kruste. | A small wheat roll with a crisp crust.
1401 | Dinkelsauerteigbrot | Spelt sourdough bread | Dinkelbrot, Sauerteigbrot | sourdough, spelt bread | 2 slices | wheat fructans | 1402 1410 | Dinkelbrot mit langer Teigführung. | Spelt bread from slowly fermented dough.
1402 | Glutenfreies Brot | Gluten-free bread | Brot ohne Gluten | bread without gluten | low | - | 1410 1326 | Brot aus Reis-, Mais- oder Buchweizenmehl. Manches enthält Ei, Soja oder Lupine: Lies die Zutatenliste. | Bread made from rice, maize or buckwheat flour. Some holds egg, soy or lupin: read the label.
1403 | Glutenfreie Brötchen | Gluten-free rolls | Brötchen ohne Gluten | rolls without gluten | low | - | 1402 1410 | Brötchen aus glutenfreien Mehlen, am besten aufgebacken. Manche enthalten Ei, Soja oder Lupine: Lies die Zutatenliste. | Rolls from gluten-free flours, best warmed up. Some hold egg, soy or lupin: read the label.
1404 | Roggenbrot | Rye bread | Roggensauerteigbrot | rye loaf | high | fructans wheat | 1401 1402 | Dunkles, saftiges Brot mit Sauerteig. | A dark, moist sourdough bread.
1405 | Pumpernickel | Pumpernickel | Schwarzbrot | black rye bread | high | gluten fructans | 1402 | Sehr dunkles Brot, das viele Stunden gebacken wird. | A very dark bread that bakes for many hours.
1406 | Toastbrot | Toast | Weizentoast, Weißbrot, Sandwichbrot | white bread, sandwich bread | 1 slices | wheat fructans milk | 1402 1401 | Weiches Kastenbrot zum Rösten. | Soft tin bread for toasting.
1407 | Baguette | Baguette | Stangenweißbrot, Flûte | French stick | high | wheat fructans | 1403 1401 | Längliches Weißbrot mit rescher Kruste. | A long white loaf with a crisp crust.
1408 | Ciabatta | Ciabatta | Italienisches Weißbrot | Italian bread | high | wheat fructans | 1403 1401 | Luftiges Weißbrot mit Olivenöl. | An airy white bread with olive oil.
1409 | Fladenbrot | Flatbread | Pide, Pita, Naan | pitta, naan | high | wheat fructans sesame milk | 1415 1402 | Flaches Weizenbrot zum Füllen und Dippen. | Flat wheat bread for filling and dipping.
1410 | Maiswaffeln | Corn cakes | Maiscracker | puffed corn cakes | low | - | 1326 1402 | Runde, knusprige Scheiben aus gepufftem Mais. | Round, crisp slices of puffed maize.
1411 | Knäckebrot | Crispbread | Roggenknäcke | rye crispbread | high | gluten fructans | 1326 1410 | Trockenes, sehr haltbares Flachbrot. | A dry flatbread that keeps for a long time.
1412 | Zwieback | Rusks | Zwiebäcke | twice-baked bread | 2 slices | wheat fructans milk | 1326 1402 | Zweimal gebackenes, mürbes Weißbrot, meist mit Milch. | White bread, mostly made with milk, baked twice until crisp.
1413 | Brezel | Pretzel | Laugenbrezel, Breze, Laugenstange | soft pretzel | high | wheat fructans | 1403 2517 | Laugengebäck mit grobem Salz. | A lye-dipped bake with coarse salt.
1414 | Wrap | Wheat tortilla | Weizentortilla, Dürümfladen | wrap, flour tortilla | high | wheat fructans | 1415 1402 | Dünner Weizenfladen zum Einrollen. | A thin wheat flatbread for rolling.
1415 | Maistortilla | Corn tortilla | Tortilla aus Mais | maize tortilla, taco | low | - | 1402 1410 | Dünner Fladen aus Maismehl. | A thin flatbread made from maize flour.
1416 | Croissant | Croissant | Hörnchen, Buttercroissant, Gipfel | butter croissant | high | wheat fructans milk fatty egg | 1403 | Blättriges Gebäck mit viel Butter. | A flaky pastry with plenty of butter.
1417 | Pfannkuchen | Pancakes | Eierkuchen, Palatschinken, Crêpe | crêpes | high | wheat fructans egg milk lactose | 1418 1402 | In der Pfanne gebackener Teig aus Mehl, Ei und Milch. | A pan-fried batter of flour, egg and milk.
1418 | Buchweizenpfannkuchen | Buckwheat pancakes | Galette, Blini | galettes, blinis | low | egg | 1402 | Herzhafte Pfannkuchen aus Buchweizenmehl. Blini enthalten oft auch Weizenmehl und Milch: Lies die Zutatenliste. | Savoury pancakes from buckwheat flour. Blinis often hold wheat flour and milk, too: read the label.
1419 | Hefezopf | Plaited yeast loaf | Zopf, Brioche, Milchbrötchen, Stuten | brioche, milk roll, challah | high | wheat fructans egg milk lactose | 1402 1403 | Weiches, leicht süßes Hefegebäck. | A soft, slightly sweet yeast bake.
1420 | Apfelkuchen | Apple cake | Apfelstrudel, Apfeltasche | apple pie, apple strudel | high | wheat fructans fructose sorbitol egg milk | 1422 | Kuchen mit Äpfeln, gedeckt oder mit Streuseln. | Cake with apples, covered or with crumble.
1421 | Käsekuchen | Cheesecake | Quarkkuchen, Topfenkuchen | baked cheesecake | high | wheat fructans lactose milk egg fatty | 1422 | Kuchen mit einer Füllung aus Quark und Ei. | Cake with a filling of quark and egg.
1422 | Glutenfreier Rührkuchen | Gluten-free sponge cake | Kuchen ohne Gluten | gluten-free cake | low | egg milk | 1403 | Rührkuchen aus Reis- und Maismehl. | Sponge cake made from rice and maize flour.
1423 | Rührkuchen | Sponge cake | Marmorkuchen, Sandkuchen, Muffin | marble cake, muffin, pound cake | high | wheat fructans egg milk | 1422 | Einfacher Kuchen aus Mehl, Ei, Butter und Zucker. | A simple cake of flour, egg, butter and sugar.
1424 | Berliner | Doughnut | Krapfen, Pfannkuchen, Donut | donut, jam doughnut | high | wheat fructans egg milk fatty lactose | 1422 1418 | In Fett gebackenes Hefegebäck mit Füllung. | A deep-fried yeast bake with a filling.
1425 | Paniermehl | Breadcrumbs | Semmelbrösel | panko | high | wheat fructans | 1310 1324 | Geriebenes, trockenes Weißbrot zum Panieren. | Dry white bread, ground for coating.
`;
