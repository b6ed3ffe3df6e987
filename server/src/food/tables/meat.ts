/** One food per line; groups.ts tells what the columns mean. */
export const meat = `
3222 | Hähnchenfleisch | Chicken | Hähnchen, Hühnchen, Hühnerbrust, Hähnchenbrust, Poulet | chicken breast, chicken thigh | low | meat | 1801 | Mildes Geflügelfleisch mit wenig Fett. | Mild poultry with little fat.
3730 | Hackfleisch | Minced meat | Rinderhack, gemischtes Hack, Faschiertes | mince, ground beef, minced beef | low | meat fatty | 1801 | Fein gewolftes Fleisch für Saucen und Frikadellen. | Finely ground meat for sauces and patties.
1801 | Putenfleisch | Turkey | Pute, Putenbrust, Putenschnitzel, Truthahn | turkey breast | low | meat | 3222 | Mageres Geflügelfleisch mit mildem Geschmack. | Lean poultry with a mild taste.
1802 | Rindfleisch | Beef | Rind, Rindersteak, Rinderbraten, Tafelspitz | steak, roast beef | low | meat | 1801 1804 | Kräftiges Fleisch für Steaks, Braten und Suppe. | A hearty meat for steaks, roasts and soup.
1803 | Schweinefleisch | Pork | Schwein, Schweinefilet, Schweinebraten, Kotelett | pork chop, pork tenderloin | low | pork | 3222 1802 | Saftiges Fleisch, vom mageren Filet bis zum Bauch. | Juicy meat, from lean tenderloin to belly.
1804 | Kalbfleisch | Veal | Kalb, Kalbsschnitzel | veal cutlet | low | meat | 1801 1802 | Zartes, helles Fleisch junger Rinder. | Tender, pale meat of young cattle.
1805 | Lammfleisch | Lamb | Lamm, Lammkeule, Lammkotelett | lamb chop, leg of lamb | low | meat fatty | 1802 1804 | Aromatisches Fleisch, beliebt in der Mittelmeerküche. | An aromatic meat, popular in Mediterranean cooking.
1806 | Entenfleisch | Duck | Ente, Entenbrust | duck breast | low | meat fatty | 3222 1801 | Dunkles Geflügelfleisch mit Fettschicht. | Dark poultry with a layer of fat.
1807 | Gänsefleisch | Goose | Gans, Gänsebraten | roast goose | low | meat fatty | 1801 1806 | Kräftiges Geflügel, oft zu Festtagen. | A rich poultry, often served on holidays.
1808 | Wildfleisch | Game | Reh, Hirsch, Wildschwein | venison, wild boar | low | meat | 1802 1804 | Mageres Fleisch mit kräftigem Aroma. | Lean meat with a strong flavour.
1809 | Kaninchen | Rabbit | Kaninchenkeule | rabbit leg | low | meat | 3222 1801 | Zartes, mageres Fleisch. | Tender, lean meat.
1810 | Leber | Liver | Kalbsleber, Rinderleber, Geflügelleber | calf's liver, chicken liver | low | meat histamine | 1804 3222 | Innerei mit viel Eisen und Vitamin A. | An organ meat with plenty of iron and vitamin A.
1811 | Paniertes Schnitzel | Breaded schnitzel | Wiener Schnitzel, Schweineschnitzel | breaded cutlet | high | pork wheat fructans egg fatty | 1801 3222 | Dünnes Fleisch in einer Hülle aus Ei und Bröseln. | Thin meat in a coat of egg and breadcrumbs.
1812 | Frikadelle | Meat patty | Bulette, Fleischpflanzerl, Fleischküchle, Fleischlaberl | meatball, burger patty | high | meat wheat fructans egg fatty mustard | 3730 1802 | Gebratener Fleischkloß mit Zwiebel und Brötchen. | A fried meat patty with onion and bread.
1813 | Gulasch | Goulash | Rindergulasch, Saftgulasch | beef stew | high | meat fructans | 1802 3008 | Mit Zwiebeln und Paprika geschmortes Fleisch. | Meat braised with onions and paprika.
1814 | Speck | Bacon | Bauchspeck, Frühstücksspeck, Schinkenwürfel | streaky bacon, pancetta | little | pork histamine fatty | 3144 1801 | Gepökelter und geräucherter Schweinebauch. | Cured and smoked pork belly.
1815 | Hähnchennuggets | Chicken nuggets | Nuggets | breaded chicken bites | high | meat wheat fructans fatty egg | 3222 1801 | Panierte, frittierte Stücke aus Hähnchenfleisch. | Breaded, deep-fried pieces of chicken.
1816 | Döner-Fleisch | Doner kebab meat | Kebab, Dönerfleisch, Gyros | kebab, gyros | high | meat fructans fatty wheat milk | 3222 1805 | Gewürztes Fleisch vom Drehspieß. | Seasoned meat from the rotating spit.
`;
