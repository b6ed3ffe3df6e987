/** One food per line; groups.ts tells what the columns mean. */
export const cheese = `
3137 | Käse | Cheese | Gouda, Schnittkäse, Edamer, Scheibenkäse | gouda, edam, sliced cheese | low | milk histamine fatty | 1601 | Milder Schnittkäse, der beim Reifen Milchzucker verliert. | A mild sliced cheese that loses milk sugar as it ripens.
3052 | Frischkäse | Cream cheese | Doppelrahmfrischkäse, Streichkäse | soft cheese, cheese spread | 40 g | milk lactose fatty | 1608 3137 | Streichfähiger, ungereifter Käse. | A spreadable, unripened cheese.
1601 | Emmentaler | Emmental | Schweizer Käse, Bergkäse | Swiss cheese, mountain cheese | low | milk histamine fatty | 3137 | Hartkäse mit großen Löchern und nussigem Geschmack. | A hard cheese with large holes and a nutty taste.
1602 | Parmesan | Parmesan | Grana, Hartkäse, Reibekäse | Grana, hard cheese, grated cheese | low | milk histamine fatty egg | 1601 1603 | Lange gereifter Hartkäse zum Reiben. | A long-ripened hard cheese for grating.
1603 | Cheddar | Cheddar | Chester | mature cheddar | low | milk histamine fatty | 3137 1601 | Fester Käse mit kräftigem Aroma. | A firm cheese with a strong flavour.
1604 | Mozzarella | Mozzarella | Büffelmozzarella | buffalo mozzarella | low | milk | 1605 3137 | Milder, elastischer Frischkäse in Lake. | A mild, elastic fresh cheese in brine.
1605 | Feta | Feta | Schafskäse, Hirtenkäse, Salzlakenkäse | sheep's cheese, white cheese | low | milk fatty | 1604 1606 | Salziger Käse aus Schaf- und Ziegenmilch. | A salty cheese from sheep's and goat's milk.
1606 | Ziegenkäse | Goat's cheese | Ziegenfrischkäse, Ziegenrolle | goat cheese, chèvre | low | milk | 1605 1604 | Käse aus Ziegenmilch, von mild bis kräftig. | Cheese from goat's milk, from mild to strong.
1607 | Camembert | Camembert | Brie, Weichkäse | brie, soft ripened cheese | low | milk histamine fatty | 1604 3137 | Weichkäse mit weißem Edelschimmel. | A soft cheese with a white rind.
1608 | Laktosefreier Frischkäse | Lactose-free cream cheese | Frischkäse ohne Laktose | lactose-free soft cheese | low | milk fatty | 1604 | Frischkäse, dessen Milchzucker bereits gespalten ist. | Cream cheese whose milk sugar has already been split.
1609 | Hüttenkäse | Cottage cheese | Körniger Frischkäse, Cottage Cheese | curds | 40 g | milk lactose | 1503 1604 | Körniger Frischkäse mit viel Eiweiß. | Grainy fresh cheese, high in protein.
1610 | Ricotta | Ricotta | Molkenkäse | whey cheese | 40 g | milk lactose | 1608 1604 | Cremiger Frischkäse aus Molke. | A creamy fresh cheese made from whey.
1611 | Mascarpone | Mascarpone | Doppelrahm-Frischkäse | Italian cream cheese | 40 g | milk lactose fatty | 1608 1504 | Sehr fettreicher Frischkäse für Desserts. | A very rich fresh cheese for desserts.
1612 | Blauschimmelkäse | Blue cheese | Gorgonzola, Roquefort, Edelpilzkäse | gorgonzola, roquefort, stilton | low | milk histamine fatty | 1607 1605 | Würziger Käse mit blauen Schimmeladern. | A strong cheese with blue veins.
1613 | Schmelzkäse | Processed cheese | Schmelzkäsescheiben, Streichkäse | cheese slices, cheese triangles | high | milk lactose fatty | 3137 1603 | Geschmolzener, streichfähig gemachter Käse. | Melted cheese, made spreadable.
1614 | Halloumi | Halloumi | Grillkäse, Bratkäse | grilling cheese | 50 g | milk lactose fatty | 1605 | Fester Käse, der beim Braten seine Form behält. | A firm cheese that keeps its shape when fried.
1615 | Raclettekäse | Raclette cheese | Raclette | melting cheese | low | milk histamine fatty | 3137 1601 | Würziger Käse, der besonders gut schmilzt. | A savoury cheese that melts especially well.
1616 | Harzer Käse | Harz cheese | Handkäse, Sauermilchkäse | sour milk cheese | low | milk histamine | 1604 | Fettarmer Käse mit sehr kräftigem Geruch. | A low-fat cheese with a very strong smell.
1617 | Laktosefreier Käse | Lactose-free cheese | Käse ohne Laktose | cheese without lactose | low | milk histamine fatty | 3137 1601 | Schnittkäse mit weniger als 0,1 Gramm Laktose je 100 Gramm. | Sliced cheese with less than 0.1 grams of lactose per 100 grams.
`;
