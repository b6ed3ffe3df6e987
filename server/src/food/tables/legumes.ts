/** One food per line; groups.ts tells what the columns mean. */
export const legumes = `
5542 | Tofu | Tofu | Naturtofu, Räuchertofu, Sojaquark | firm tofu, bean curd | low | soy | 1209 | Fester, milder Block aus Sojamilch. | A firm, mild block made from soy milk.
1201 | Linsen, gekocht | Cooked lentils | Linsen, Tellerlinsen, braune Linsen | lentils, brown lentils | high | galactans fructans | 1202 | Kleine Hülsenfrüchte für Suppen, Salate und Eintöpfe. | Small pulses for soups, salads and stews.
1202 | Linsen aus der Dose | Tinned lentils | Dosenlinsen | canned lentils | 45 g | galactans | 3186 | Gegarte Linsen. Ein Teil der Kohlenhydrate geht in die Flüssigkeit über. | Cooked lentils. Some carbohydrates move into the liquid.
1203 | Rote Linsen | Red lentils | Linsen, Mungolinsen | lentils, split lentils | high | galactans fructans | 1202 1021 | Geschälte Linsen, die beim Kochen schnell zerfallen. | Hulled lentils that soften quickly when cooked.
1204 | Kichererbsen | Chickpeas | Kichererbse, Garbanzos | garbanzo beans, chickpea | high | galactans fructans | 1205 | Nussige Hülsenfrüchte, Grundlage von Hummus und Falafel. | Nutty pulses, the base of hummus and falafel.
1205 | Kichererbsen aus der Dose | Tinned chickpeas | Dosen-Kichererbsen | canned chickpeas | 50 g | galactans | 3186 | Fertig gegarte Kichererbsen, abgetropft und gespült. | Ready-cooked chickpeas, drained and rinsed.
1206 | Kidneybohnen | Kidney beans | Rote Bohnen, Chilibohnen | red beans | high | galactans fructans | 1043 1205 | Dunkelrote Bohnen für Chili und Salate. | Dark red beans for chilli and salads.
1207 | Weiße Bohnen | White beans | Bohnenkerne, Cannellini | cannellini beans, haricot beans | high | galactans fructans | 1043 1205 | Milde Bohnen für Suppen und Eintöpfe. | Mild beans for soups and stews.
1208 | Schwarze Bohnen | Black beans | Frijoles negros | turtle beans | high | galactans fructans | 1043 1205 | Kleine Bohnen aus der lateinamerikanischen Küche. | Small beans used in Latin American cooking.
1209 | Tempeh | Tempeh | Tempé | fermented soy | low | soy histamine | 5542 | Fermentierte Sojabohnen in einem festen Block. | Fermented soybeans pressed into a block.
1210 | Edamame | Edamame | Junge Sojabohnen | young soybeans | low | soy | 1043 5542 | Unreif geerntete Sojabohnen, meist aus der Schote gegessen. | Soybeans picked young and eaten from the pod.
1211 | Sojabohnen, gekocht | Cooked soybeans | Sojabohne | soya beans | high | soy galactans fructans | 5542 1210 | Eiweißreiche Bohnen, aus denen auch Tofu entsteht. | Protein-rich beans, also used to make tofu.
1212 | Sojagranulat | Textured soy protein | Sojaschnetzel, Sojahack | soy mince | high | soy galactans | 5542 1209 | Getrocknetes Sojaeiweiß, das vor dem Braten einweicht. | Dried soy protein that is soaked before frying.
1213 | Dicke Bohnen | Broad beans | Ackerbohnen, Saubohnen, Favabohnen | fava beans | high | galactans fructans | 1043 | Große grüne Bohnen, die im Frühsommer reifen. | Large green beans that ripen in early summer.
1214 | Schälerbsen | Split peas | Gelbe Erbsen, Trockenerbsen | yellow peas, dried peas | high | galactans fructans | 1202 3186 | Getrocknete, halbierte Erbsen für Suppe und Püree. | Dried, halved peas for soup and mash.
1215 | Lupinenkerne | Lupin beans | Lupinen, Lupinenschrot | lupini, lupin | high | lupin galactans | - | Eiweißreiche Samen der Süßlupine. Bei einer Erdnussallergie sind schwere Reaktionen möglich: Probier sie nicht, ohne in deiner Praxis zu fragen. | Protein-rich seeds of the sweet lupin. With a peanut allergy, severe reactions are possible: don’t try them without asking your doctor.
1216 | Hummus | Hummus | Kichererbsenpüree | houmous, chickpea dip | high | galactans fructans sesame | 2408 | Püree aus Kichererbsen, Sesampaste, Zitrone und Öl. | A purée of chickpeas, sesame paste, lemon and oil.
1217 | Falafel | Falafel | Kichererbsenbällchen | chickpea fritters | high | galactans fructans fatty sesame wheat | - | Frittierte Bällchen aus gewürzten Kichererbsen. | Deep-fried balls of spiced chickpeas.
1218 | Gebackene Bohnen | Baked beans | Bohnen in Tomatensauce | beans in tomato sauce | high | galactans fructans acidic histamine | 1043 1050 | Weiße Bohnen in süßlicher Tomatensauce. | White beans in a sweet tomato sauce.
`;
