/** One food per line; groups.ts tells what the columns mean. */
export const coldCuts = `
3144 | Schinken | Ham | Kochschinken, gekochter Schinken, Rohschinken | cooked ham, cured ham | low | pork histamine | 1901 1802 | Gepökelte Schweinekeule, gekocht oder luftgetrocknet. | Cured leg of pork, cooked or air-dried.
3147 | Wurst | Sausage | Salami, Aufschnitt, Wurstbrotbelag | salami, cold cuts | 50 g | pork histamine fatty celery mustard | 3144 1901 | Würziger Aufschnitt aus Fleisch, Fett und Gewürzen. | Savoury slices made from meat, fat and spices.
1901 | Putenbrustaufschnitt | Turkey breast slices | Geflügelaufschnitt, Hähnchenbrustfilet in Scheiben | sliced turkey, deli chicken | low | meat | 3144 | Magerer Aufschnitt aus Geflügel. | Lean slices of poultry.
1902 | Wiener Würstchen | Frankfurters | Wienerle, Frankfurter, Saitenwurst, Bockwurst | wiener, hot dog sausage | 50 g | pork celery mustard fatty | 1907 3144 | Gebrühte, leicht geräucherte Würstchen. | Scalded, lightly smoked sausages.
1903 | Bratwurst | Grilling sausage | Grillwurst, Rostbratwurst, Thüringer | bratwurst | 75 g | pork fatty celery mustard | 3222 1907 | Gewürzte Wurst vom Grill oder aus der Pfanne. | A seasoned sausage from the grill or pan.
1904 | Leberwurst | Liver sausage | Streichwurst, Kalbsleberwurst | liver pâté, liverwurst | high | pork celery mustard histamine fructans fatty | 1901 | Streichwurst aus Leber, Fleisch und Zwiebeln. | A spread of liver, meat and onions.
1905 | Mettwurst | Smoked pork sausage | Teewurst, Mett, Hackepeter | raw pork sausage | 50 g | pork histamine fatty celery mustard | 3144 1901 | Rohe, streichfähige oder geräucherte Wurst. | Raw sausage, spreadable or smoked.
1906 | Fleischwurst | Bologna sausage | Lyoner, Mortadella, Gelbwurst | mortadella, polony | 50 g | pork celery mustard fatty | 3144 1901 | Milde Brühwurst, kalt oder warm gegessen. | A mild cooked sausage, eaten cold or warm.
1907 | Geflügelwürstchen | Poultry sausages | Putenwiener, Hähnchenwürstchen | chicken sausages, turkey sausages | 50 g | meat celery mustard | 1901 3222 | Würstchen aus Puten- oder Hähnchenfleisch. | Sausages made from turkey or chicken.
1908 | Weißwurst | Bavarian veal sausage | Münchner Weißwurst | white sausage | high | pork celery mustard fructans fatty | 1902 1907 | Milde Kalbswurst mit Petersilie, in Wasser erwärmt. | A mild veal sausage with parsley, warmed in water.
1909 | Currywurst | Curried sausage | Wurst mit Currysauce | sausage with curry sauce | high | pork celery mustard fructans spicy acidic fatty | 1903 1907 | Gebratene Wurst mit würziger Tomatensauce. | Fried sausage with a spicy tomato sauce.
1910 | Blutwurst | Black pudding | Rotwurst, Grützwurst | blood sausage | high | pork histamine fructans fatty gluten celery mustard | 3144 1901 | Wurst aus Blut, Speck und Gewürzen. | Sausage made from blood, fat and spices.
1911 | Chorizo | Chorizo | Paprikawurst, Cabanossi | spicy sausage, pepperoni | high | pork histamine spicy fatty fructans celery mustard milk | 3147 3144 | Mit Paprika und Knoblauch gewürzte Rohwurst. | Cured sausage with paprika and garlic.
1912 | Bündnerfleisch | Air-dried beef | Bresaola, Rinderschinken | bresaola | low | meat histamine | 3144 1901 | Luftgetrocknetes, mageres Rindfleisch. | Lean, air-dried beef.
1913 | Leberkäse | Bavarian meatloaf | Fleischkäse, Leberkas | meat loaf | 50 g | pork celery mustard fatty | 1906 1901 | Im Ofen gebackenes Brät mit brauner Kruste. | Baked sausage meat with a brown crust.
1914 | Sülze | Meat in aspic | Aspik, Schweinskopfsülze | aspic, brawn | low | pork acidic celery mustard | 1901 3144 | Fleisch und Gemüse in säuerlichem Gelee. | Meat and vegetables in a tangy jelly.
`;
