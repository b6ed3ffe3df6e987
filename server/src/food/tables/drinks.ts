/** One food per line; groups.ts tells what the columns mean. */
export const drinks = `
3097 | Kaffee | Coffee | Filterkaffee, schwarzer Kaffee, Americano | black coffee, filter coffee, americano | low | caffeine acidic | 2612 | Aufguss aus gerösteten, gemahlenen Bohnen. | A brew of roasted, ground beans.
3705 | Wasser | Water | Leitungswasser, stilles Wasser, Mineralwasser still | tap water, still water | low | - | 2604 | Stilles Wasser aus Leitung oder Flasche. | Still water from the tap or a bottle.
3006 | Schwarzer Tee | Black tea | Tee, Schwarztee, Earl Grey | tea, Earl Grey | low | caffeine | 2608 2603 | Aufguss aus vergorenen Teeblättern. | A brew of fermented tea leaves.
3027 | Orangensaft | Orange juice | O-Saft, Saft, frisch gepresster Orangensaft | juice, fresh orange juice | 100 ml | fructose acidic | 2992 2620 | Saft aus Orangen, frisch gepresst oder aus Konzentrat. | Juice from oranges, freshly pressed or from concentrate.
2601 | Mineralwasser mit Kohlensäure | Sparkling water | Sprudel, Sprudelwasser, Tafelwasser | soda water, fizzy water | low | carbonated | 3705 2604 | Mineralwasser mit zugesetzter Kohlensäure. | Mineral water with added carbonation.
2602 | Espresso | Espresso | Ristretto, Mokka | moka, ristretto | low | caffeine acidic | 2612 3097 | Kleiner, starker Kaffee aus der Druckmaschine. | A small, strong coffee made under pressure.
2603 | Grüner Tee | Green tea | Grüntee, Sencha | sencha | low | caffeine | 2608 2604 | Aufguss aus unvergorenen Teeblättern. | A brew of unfermented tea leaves.
2604 | Pfefferminztee | Peppermint tea | Minztee, Kräutertee | mint tea, herbal tea | low | - | 2608 3705 | Erfrischender Aufguss aus Minzblättern. | A refreshing infusion of mint leaves.
2605 | Kamillentee | Chamomile tea | Kräutertee | camomile tea, herbal tea | 250 ml | fructans mugwort ragweed | 2604 2608 | Milder Aufguss aus Kamillenblüten. | A mild infusion of chamomile flowers.
2606 | Fencheltee | Fennel tea | Fenchel-Anis-Kümmel-Tee, Bäuchleintee | fennel, aniseed and caraway tea | high | fructans mugwort | 2604 2608 | Süßlicher Aufguss aus Fenchelsamen. | A sweet infusion of fennel seeds.
2607 | Früchtetee | Fruit tea | Hagebuttentee, Hibiskustee | rosehip tea, hibiscus tea | low | acidic | 2608 2604 | Säuerlicher Aufguss aus getrockneten Früchten. | A tart infusion of dried fruit.
2608 | Rooibostee | Rooibos tea | Rotbuschtee | red bush tea | low | - | 2604 2607 | Koffeinfreier Tee mit mildem, süßlichem Geschmack. | A caffeine-free tea with a mild, sweet taste.
2609 | Ingwertee | Ginger tea | Ingwerwasser | ginger infusion | low | spicy | 2604 2608 | Scharfer Aufguss aus frischem Ingwer. | A hot infusion of fresh ginger.
2610 | Cappuccino | Cappuccino | Cappucino | flat white | high | milk lactose caffeine | 3097 1501 | Espresso mit aufgeschäumter Milch. | Espresso with frothed milk.
2611 | Milchkaffee | White coffee | Latte macchiato, Café au Lait, Kaffee mit Milch | latte, latte macchiato, coffee with milk | high | milk lactose caffeine | 3097 1501 | Kaffee mit viel heißer Milch. | Coffee with plenty of hot milk.
2612 | Entkoffeinierter Kaffee | Decaffeinated coffee | Kaffee ohne Koffein, Decaf | decaf | low | acidic | 2608 | Kaffee, dem fast alles Koffein entzogen wurde. | Coffee with nearly all its caffeine removed.
2613 | Getreidekaffee | Grain coffee | Malzkaffee, Dinkelkaffee | malt coffee, barley coffee | high | fructans wheat | 2612 2608 | Koffeinfreier Aufguss aus geröstetem Getreide. | A caffeine-free brew of roasted grain.
2614 | Kakaopulver | Cocoa powder | Backkakao, Trinkkakao | baking cocoa | 3 tsp | caffeine fructans | - | Gemahlener, entölter Kakao ohne Zucker. | Ground cocoa with less fat and no sugar.
2615 | Apfelsaft | Apple juice | Apfelsaft naturtrüb, Saft | cloudy apple juice | high | fructose sorbitol acidic | 2620 3705 | Klarer oder naturtrüber Saft aus Äpfeln. | Clear or cloudy juice from apples.
2616 | Apfelschorle | Apple spritzer | Apfelsaftschorle, Schorle | apple juice with sparkling water | high | fructose sorbitol carbonated acidic | 3705 2601 | Apfelsaft mit Mineralwasser. | Apple juice with sparkling water.
2617 | Traubensaft | Grape juice | Roter Traubensaft | red grape juice | high | fructose acidic | 2620 3705 | Sehr süßer Saft aus Weintrauben. | A very sweet juice from grapes.
2618 | Multivitaminsaft | Multivitamin juice | Fruchtsaft, ACE-Saft | mixed fruit juice | high | fructose sorbitol acidic | 3705 2607 | Saft aus mehreren Früchten. | Juice from several kinds of fruit.
2619 | Tomatensaft | Tomato juice | Gemüsesaft | vegetable juice | 200 ml | fructose acidic histamine | 2621 3722 | Herzhafter Saft aus Tomaten. Gemischter Gemüsesaft enthält oft Sellerie: Lies die Zutatenliste. | A savoury juice made from tomatoes. Mixed vegetable juice often holds celery: read the label.
2620 | Cranberrysaft | Cranberry juice | Moosbeerensaft | cranberry drink | low | acidic | 3705 2607 | Herber Saft, meist gesüßt. | A tart juice, usually sweetened.
2621 | Karottensaft | Carrot juice | Möhrensaft | carrot drink | low | birch mugwort | 3705 2619 | Milder, süßlicher Gemüsesaft. | A mild, sweet vegetable juice.
2622 | Cola | Cola | Coladose | soft drink | high | caffeine carbonated acidic fructose | 3705 2607 | Süßes Erfrischungsgetränk mit Koffein. | A sweet soft drink with caffeine.
2623 | Cola ohne Zucker | Diet cola | Cola light, Cola zero | sugar-free cola | low | caffeine carbonated acidic | 3705 2607 | Mit Süßstoff gesüßtes Erfrischungsgetränk. | A soft drink made with sweeteners.
2624 | Limonade | Lemonade | Limo, Orangenlimonade, Zitronenlimonade | fizzy drink, orangeade, soda | high | fructose carbonated acidic | 3705 2601 | Süßes Getränk mit Fruchtaroma und Kohlensäure. | A sweet drink with fruit flavour and bubbles.
2625 | Eistee | Iced tea | Pfirsicheistee, Zitroneneistee | peach iced tea, lemon iced tea | high | fructose caffeine acidic | 2607 3006 | Gekühlter, gesüßter Tee. | Chilled, sweetened tea.
2626 | Energydrink | Energy drink | Energy | caffeinated soft drink | high | caffeine carbonated acidic fructose | 3705 3006 | Süßes Getränk mit viel Koffein. | A sweet drink with plenty of caffeine.
2627 | Tonic Water | Tonic water | Bitter Lemon, Tonic | bitter lemon | 200 ml | carbonated acidic | 2601 3705 | Bittersüßes Getränk mit Chinin. | A bittersweet drink with quinine.
2628 | Kokoswasser | Coconut water | Saft der Kokosnuss | coconut juice | 100 ml | sorbitol fructans | 3705 2604 | Klare Flüssigkeit aus jungen Kokosnüssen. | The clear liquid of young coconuts.
2629 | Smoothie | Smoothie | Fruchtsmoothie, grüner Smoothie | fruit smoothie, green smoothie | high | fructose sorbitol acidic | 3012 1102 | Fein pürierte Früchte oder Gemüse zum Trinken. | Finely blended fruit or vegetables for drinking.
2630 | Kombucha | Kombucha | Teepilzgetränk | fermented tea | high | fructans caffeine carbonated acidic histamine | 2607 3705 | Vergorener, gesüßter Tee. | Fermented, sweetened tea.
2631 | Bier | Beer | Pils, Helles, Weizenbier, Radler | lager, wheat beer, shandy | low | alcohol carbonated histamine wheat | 2632 2601 | Vergorenes Getränk aus Malz, Hopfen und Wasser. | A fermented drink of malt, hops and water.
2632 | Alkoholfreies Bier | Alcohol-free beer | Alkoholfreies Weizenbier | non-alcoholic beer | high | carbonated wheat | 2601 3705 | Bier mit höchstens 0,5 Prozent Alkohol. | Beer with no more than 0.5 per cent alcohol.
2633 | Rotwein | Red wine | Wein, Spätburgunder | wine, pinot noir, merlot | low | alcohol histamine sulphites acidic | 2617 2620 | Vergorener Saft roter Trauben. | The fermented juice of red grapes.
2634 | Weißwein | White wine | Wein, Riesling, Weinschorle | wine, riesling, chardonnay | low | alcohol histamine sulphites acidic | 2620 2601 | Vergorener Saft heller Trauben. | The fermented juice of white grapes.
2635 | Sekt | Sparkling wine | Prosecco, Champagner, Crémant | prosecco, champagne, cava | low | alcohol carbonated histamine sulphites acidic | 2601 2620 | Schaumwein mit feiner Perlage. | Wine with fine bubbles.
2636 | Schnaps | Spirits | Wodka, Gin, Whisky, Korn, Obstler | vodka, gin, whisky | low | alcohol | 2601 3705 | Gebrannte Getränke mit hohem Alkoholgehalt. | Distilled drinks with a high alcohol content.
2637 | Likör | Liqueur | Kräuterlikör, Kirschlikör | herbal liqueur, cherry liqueur | high | alcohol fructose | 2601 2607 | Gesüßte Spirituose mit Früchten oder Kräutern. | A sweetened spirit with fruit or herbs.
2638 | Cocktail | Cocktail | Aperitif, Spritz, Mojito, Longdrink | aperitif, spritz, long drink | high | alcohol fructose acidic | 2601 2620 | Mischgetränk aus Spirituosen, Saft oder Limonade. | A mixed drink of spirits, juice or soda.
2639 | Glühwein | Mulled wine | Punsch, Feuerzangenbowle | hot punch | high | alcohol fructose histamine sulphites acidic | 2607 2620 | Heißer, gesüßter Wein mit Gewürzen. | Hot, sweetened wine with spices.
2640 | Matcha | Matcha | Matcha-Pulver | matcha powder | low | caffeine | 2603 2608 | Fein gemahlener grüner Tee. | Finely ground green tea.
`;
