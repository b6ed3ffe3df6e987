/** One food per line; groups.ts tells what the columns mean. */
export const herbs = `
3133 | Salz | Salt | Speisesalz, Meersalz, Jodsalz | table salt, sea salt | little | - | 2302 2312 | Grundwürze jeder Küche. | The basic seasoning in every kitchen.
2301 | Basilikum | Basil | Basilikumblätter | basil leaves | low | - | 2302 2305 | Süßlich-würziges Kraut der italienischen Küche. | A sweet and spicy herb of Italian cooking.
2302 | Petersilie | Parsley | Glatte Petersilie, krause Petersilie | flat-leaf parsley | low | mugwort | 2303 2304 | Frisches Kraut für Suppen, Salate und Kartoffeln. | A fresh herb for soups, salads and potatoes.
2303 | Schnittlauch | Chives | Schnittlauchröllchen | chive | low | - | 2302 1031 | Feine Halme mit mildem Zwiebelgeschmack. | Fine stalks with a mild taste of onion.
2304 | Dill | Dill | Dillspitzen, Gurkenkraut | dill weed | low | mugwort | 2302 2303 | Zartes Kraut zu Fisch und Gurken. | A delicate herb for fish and cucumbers.
2305 | Oregano | Oregano | Dost | dried oregano | low | - | 2306 2301 | Kräftiges Kraut, bekannt von der Pizza. | A strong herb, known from pizza.
2306 | Thymian | Thyme | Quendel | fresh thyme | low | - | 2307 2305 | Würziges Kraut für Schmorgerichte. | A savoury herb for braised dishes.
2307 | Rosmarin | Rosemary | Rosmarinnadeln | fresh rosemary | low | - | 2306 2305 | Harzig duftende Nadeln zu Kartoffeln und Fleisch. | Resinous needles for potatoes and meat.
2308 | Minze | Mint | Pfefferminze, Pfefferminzblätter | peppermint, mint leaves | low | - | 2301 2604 | Erfrischendes Kraut für Tee, Salat und Dessert. | A refreshing herb for tea, salads and desserts.
2309 | Koriandergrün | Coriander leaves | Koriander, frischer Koriander | cilantro | low | mugwort | 2302 2301 | Frisches Kraut mit eigenem Duft. | A fresh herb with a scent of its own.
2310 | Salbei | Sage | Salbeiblätter | sage leaves | low | - | 2307 2306 | Herbes Kraut zu Nudeln und Fleisch. | A tangy herb for pasta and meat.
2311 | Paprikapulver | Paprika | Paprika edelsüß, Rosenpaprika | sweet paprika | low | mugwort | 2312 1054 | Gemahlene, getrocknete Paprikaschoten. | Ground dried peppers.
2312 | Pfeffer | Pepper | Schwarzer Pfeffer, weißer Pfeffer | black pepper, white pepper | low | spicy mugwort | 2311 2302 | Scharfe Körner, ganz oder gemahlen. | Hot peppercorns, whole or ground.
2313 | Kümmel | Caraway | Kümmelsamen | caraway seeds | low | mugwort | 2314 2315 | Würzige Samen zu Kohl und Brot. | Savoury seeds for cabbage and bread.
2314 | Kreuzkümmel | Cumin | Cumin | ground cumin | low | mugwort | 2313 2316 | Warmes Gewürz der orientalischen Küche. | A warm spice of Middle Eastern cooking.
2315 | Fenchelsamen | Fennel seeds | Fenchel | fennel seed | low | mugwort | 2313 2325 | Süßlich duftende Samen für Tee und Brot. | Sweet-scented seeds for tea and bread.
2316 | Kurkuma | Turmeric | Gelbwurz | ground turmeric | low | - | 2317 | Gelb färbende Wurzel, frisch oder als Pulver. | A yellow root, fresh or as a powder.
2317 | Ingwer | Ginger | Ingwerwurzel, frischer Ingwer | ginger root | low | spicy | 2316 | Frisch-scharfe Wurzel für Tee und Wokgerichte. | A fresh, hot root for tea and stir-fries.
2318 | Currypulver | Curry powder | Curry | curry spice mix | low | mustard mugwort spicy | 2316 2314 | Gewürzmischung mit Kurkuma. | A spice mix with turmeric.
2319 | Zimt | Cinnamon | Zimtstange, Ceylonzimt | cinnamon stick | low | - | 2320 2321 | Warmes, süßliches Gewürz aus Baumrinde. | A warm, sweet spice made from bark.
2320 | Vanille | Vanilla | Vanilleschote, Vanillezucker | vanilla pod, vanilla sugar | low | - | 2319 2321 | Feines Aroma für Süßspeisen. | A fine flavour for desserts.
2321 | Muskatnuss | Nutmeg | Muskat | ground nutmeg | low | - | 2319 2312 | Warmes Gewürz für Kartoffeln und Spinat. | A warm spice for potatoes and spinach.
2322 | Nelken | Cloves | Gewürznelken | clove | low | - | 2319 2323 | Sehr aromatische, getrocknete Blütenknospen. | Very aromatic dried flower buds.
2323 | Lorbeerblatt | Bay leaf | Lorbeer | bay leaves | low | - | 2306 2307 | Wird mitgekocht und vor dem Essen entfernt. | Cooked with the dish and removed before eating.
2324 | Knoblauchpulver | Garlic powder | Knoblauchgranulat | garlic granules | high | fructans | 2303 2212 | Getrockneter, gemahlener Knoblauch. | Dried, ground garlic.
2325 | Anis | Aniseed | Anissamen, Sternanis | anise, star anise | low | mugwort | 2315 2319 | Süßes Gewürz mit Lakritznote. | A sweet spice with a hint of liquorice.
2326 | Zwiebelpulver | Onion powder | Röstzwiebeln, Zwiebelgranulat | fried onions, onion granules | high | fructans wheat | 2303 1031 | Getrocknete Zwiebeln, oft in Gewürzmischungen. | Dried onions, common in spice mixes.
2327 | Meerrettich | Horseradish | Kren | horseradish root | low | spicy mustard | 2317 2312 | Scharfe Wurzel zu Fisch und Fleisch. | A hot root served with fish and meat.
2328 | Zitronengras | Lemongrass | Lemongras | lemon grass | low | - | 1117 2317 | Zitronig duftende Halme der Thai-Küche. | Stalks with a lemon scent, used in Thai cooking.
2329 | Bärlauch | Wild garlic | Waldknoblauch | ramsons | high | fructans | 2303 2302 | Frühlingskraut mit Knoblaucharoma. | A spring herb with the flavour of garlic.
`;
