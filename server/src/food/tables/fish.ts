/** One food per line; groups.ts tells what the columns mean. */
export const fish = `
3083 | Lachs | Salmon | Lachsfilet, Räucherlachs, Wildlachs | smoked salmon, salmon fillet | low | fish fatty | 2001 2002 | Aromatischer Fisch mit vielen Omega-3-Fettsäuren. | A flavourful fish, rich in omega-3 fatty acids.
3082 | Thunfisch | Tuna | Thunfisch aus der Dose, Tunfisch | tinned tuna, tuna steak | low | fish histamine | 3083 2001 | Fester Fisch, als Steak oder aus der Dose. | A firm fish, as a steak or from a tin.
2001 | Kabeljau | Cod | Dorsch, Kabeljaufilet | cod fillet | low | fish | 2002 2003 | Magerer Weißfisch mit zartem Fleisch. | A lean white fish with tender flesh.
2002 | Seelachs | Pollock | Köhler, Alaska-Seelachs | coley, saithe | low | fish | 2001 2003 | Günstiger, milder Fisch aus der Familie der Dorsche. | An affordable, mild fish of the cod family.
2003 | Forelle | Trout | Regenbogenforelle, Räucherforelle | rainbow trout, smoked trout | low | fish | 3083 2001 | Süßwasserfisch, gebraten oder geräuchert. | A freshwater fish, fried or smoked.
2004 | Scholle | Plaice | Schollenfilet, Flunder | flounder | low | fish | 2001 2002 | Zarter Plattfisch aus der Nordsee. | A delicate flatfish from the North Sea.
2005 | Hering | Herring | Matjes, Rollmops, Bismarckhering | pickled herring, kipper | low | fish histamine fatty mustard | 3083 2006 | Fettreicher Fisch, oft sauer eingelegt. | An oily fish, often pickled.
2006 | Makrele | Mackerel | Räuchermakrele | smoked mackerel | low | fish histamine fatty | 3083 2003 | Kräftiger, fettreicher Fisch. | A strong-tasting, oily fish.
2007 | Sardinen | Sardines | Ölsardinen, Sardine | tinned sardines, pilchards | low | fish histamine fatty | 2006 3082 | Kleine Fische, frisch gegrillt oder in Öl. | Small fish, grilled fresh or packed in oil.
2008 | Zander | Pikeperch | Zanderfilet, Barsch | zander, perch | low | fish | 2003 2001 | Feiner Süßwasserfisch mit wenig Gräten. | A fine freshwater fish with few bones.
2009 | Karpfen | Carp | Spiegelkarpfen | mirror carp | low | fish | 2003 2008 | Süßwasserfisch, traditionell zu Weihnachten. | A freshwater fish, traditional at Christmas.
2010 | Dorade | Sea bream | Goldbrasse, Wolfsbarsch | gilthead, sea bass | low | fish | 2001 2008 | Mittelmeerfisch, der gern im Ganzen gegrillt wird. | A Mediterranean fish, often grilled whole.
2011 | Pangasius | Pangasius | Pangasiusfilet, Wels | catfish, basa | low | fish | 2001 2002 | Milder Fisch aus Aquakultur. | A mild farmed fish.
2012 | Heilbutt | Halibut | Heilbuttfilet | halibut fillet | low | fish | 2001 2004 | Großer Plattfisch mit festem, weißem Fleisch. | A large flatfish with firm, white flesh.
2013 | Fischstäbchen | Fish fingers | Panierter Fisch, Backfisch | fish sticks, battered fish | high | fish wheat fructans fatty egg | 2001 2002 | Panierte Stäbchen aus Weißfisch. | Breaded sticks of white fish.
2014 | Garnelen | Prawns | Shrimps, Krabben, Scampi | shrimp, scampi | low | crustaceans | 2015 | Kleine Krebstiere mit festem, süßlichem Fleisch. Oft mit Sulfit: Lies die Zutatenliste. | Small shellfish with firm, sweet flesh. Often with sulphites: read the label.
2015 | Krebsfleisch | Crab | Krabbenfleisch, Taschenkrebs, Hummer | crab meat, lobster | low | crustaceans | 2014 | Zartes Fleisch aus Scheren und Beinen. | Tender meat from claws and legs.
2016 | Surimi | Surimi | Krebsfleischimitat | crab sticks | 60 g | fish crustaceans molluscs wheat egg sorbitol soy | 2014 2001 | Stäbchen aus Fischeiweiß mit Krebsaroma. | Sticks of fish protein with crab flavour.
2017 | Muscheln | Mussels | Miesmuscheln, Venusmuscheln | clams | low | molluscs | - | In der Schale gegarte Meeresfrüchte. | Seafood cooked in its shell.
2018 | Tintenfisch | Squid | Calamari, Sepia, Oktopus | calamari, octopus | low | molluscs | - | Festes Fleisch, gegrillt oder in Ringen gebraten. | Firm flesh, grilled or fried in rings.
2019 | Jakobsmuscheln | Scallops | Jakobsmuschel | scallop | low | molluscs | 2017 | Feine Muscheln, die nur kurz gebraten werden. | Delicate shellfish that are fried only briefly.
2020 | Sardellen | Anchovies | Anchovis, Sardellenfilets | anchovy fillets | low | fish histamine | 2007 3082 | Sehr salzige, kleine Fischfilets zum Würzen. | Very salty little fillets used for seasoning.
2021 | Kaviar | Caviar | Fischrogen, Lachskaviar | fish roe | low | fish histamine | 3083 2003 | Gesalzene Fischeier. | Salted fish eggs.
`;
