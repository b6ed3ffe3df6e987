/** One food per line; groups.ts tells what the columns mean. */
export const oils = `
3039 | Butter | Butter | Süßrahmbutter, Sauerrahmbutter | salted butter, unsalted butter | low | milk fatty | 3590 2204 2201 | Aus Rahm geschlagenes Fett mit sehr wenig Milchzucker. | Fat churned from cream, with very little milk sugar.
3176 | Olivenöl | Olive oil | Natives Olivenöl extra | extra virgin olive oil | low | fatty | 2201 2202 | Aus Oliven gepresstes Öl mit fruchtigem Geschmack. | Oil pressed from olives with a fruity taste.
3590 | Margarine | Margarine | Pflanzenmargarine, Streichfett | vegetable spread | low | fatty | 2201 | Streichfett aus pflanzlichen Ölen. Manche enthält Milch oder Soja: Lies die Zutatenliste. | A spread made from vegetable oils. Some hold milk or soy: read the label.
2201 | Rapsöl | Rapeseed oil | Rapskernöl | canola oil | low | fatty | 3176 2202 | Mildes Öl zum Braten und für Salate. | A mild oil for frying and salads.
2202 | Sonnenblumenöl | Sunflower oil | Speiseöl, Bratöl | cooking oil | low | fatty | 2201 3176 | Geschmacksneutrales Öl zum Braten und Backen. | A neutral oil for frying and baking.
2203 | Leinöl | Linseed oil | Leinsamenöl | flaxseed oil | low | fatty | 2201 | Kräftiges Öl für kalte Speisen. | A strong oil for cold dishes.
2204 | Butterschmalz | Clarified butter | Ghee, geklärte Butter | ghee | low | milk fatty | 2201 3039 | Butterfett ohne Wasser und Milcheiweißreste. | Butter fat with water and most milk protein removed.
2205 | Kokosöl | Coconut oil | Kokosfett | coconut fat | low | fatty | 2201 | Bei Zimmertemperatur festes Pflanzenfett. | A vegetable fat that is solid at room temperature.
2206 | Walnussöl | Walnut oil | Nussöl | nut oil | low | nuts fatty | 2203 3176 | Aromatisches Öl für Salate. | An aromatic oil for salads.
2207 | Kürbiskernöl | Pumpkin seed oil | Steirisches Kernöl | pumpkin oil | low | fatty | 3176 | Dunkelgrünes, nussiges Öl. | A dark green, nutty oil.
2208 | Sesamöl | Sesame oil | Geröstetes Sesamöl | toasted sesame oil | low | sesame fatty | 2201 | Intensives Öl der asiatischen Küche. | An intense oil used in Asian cooking.
2209 | Erdnussöl | Peanut oil | Erdnussfett | groundnut oil | low | peanut fatty | 2201 2202 | Hitzestabiles Öl für Wok und Fritteuse. | A heat-stable oil for woks and deep frying.
2210 | Schweineschmalz | Lard | Schmalz, Griebenschmalz | pork dripping | little | pork fatty | 2201 | Ausgelassenes Schweinefett. | Rendered pork fat.
2211 | Kräuterbutter | Herb butter | Knoblauchbutter, Butter mit Kräutern | garlic butter | high | milk fructans fatty | 3039 2303 | Butter mit Kräutern und meist Knoblauch. | Butter with herbs and usually garlic.
2212 | Knoblauchöl | Garlic-infused oil | Öl mit Knoblaucharoma | garlic oil | low | fatty | 3176 2303 | Öl mit Knoblaucharoma, ohne feste Bestandteile. | Oil with the flavour of garlic but no solid pieces.
`;
