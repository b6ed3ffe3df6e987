/** Sold without prescription, so these packs also carry an EAN: first id | substance | other names | form | strengths | pack sizes */
export const selfCareTable = `
10000 | Butylscopolamin | hyoscine butylbromide, scopolamine | coated | 10 mg | 20, 50, 100
10100 | Butylscopolamin | hyoscine butylbromide, scopolamine | suppositories | 10 mg | 6, 12
10200 | Pfefferminzöl | peppermint oil | resistantCapsules | 181 mg | 20, 50, 100
10300 | Pfefferminzöl und Kümmelöl | peppermint oil, caraway oil | softgels | 90 mg/50 mg | 28, 42, 84
10400 | Simeticon | simethicone, simeticone, Entschäumer | chewable | 42 mg, 80 mg | 20, 50, 100
10500 | Simeticon | simethicone, simeticone, Entschäumer | drops | 69 mg/ml | 30, 100
10600 | Loperamid | loperamide | capsules | 2 mg | 10
10700 | Loperamid | loperamide | melting | 2 mg | 6, 12
10800 | Macrogol | Polyethylenglykol, polyethylene glycol | sachets | 13,7 g | 10, 20, 50, 100
10900 | Lactulose | Laktulose | syrup | 670 mg/ml | 200, 500, 1000
11000 | Bisacodyl | - | resistant | 5 mg | 10, 30, 100
11100 | Natriumpicosulfat | sodium picosulfate | drops | 7,5 mg/ml | 15, 30
11200 | Glycerin | Glycerol, glycerine | suppositories | 1 g, 2 g | 6, 10, 20
11300 | Indische Flohsamenschalen | psyllium husks, ispaghula | powder | - | 150, 250, 500
11400 | Indische Flohsamenschalen | psyllium husks, ispaghula | sachets | 5 g | 20, 40
11500 | Magaldrat | magaldrate, Antazidum, antacid | chewable | 800 mg | 20, 50
11600 | Magaldrat | magaldrate, Antazidum, antacid | suspension | 800 mg/10 ml | 200, 500
11700 | Hydrotalcit | hydrotalcite, Antazidum, antacid | chewable | 500 mg | 20, 50, 100
11800 | Calciumcarbonat/Magnesiumcarbonat | calcium carbonate, magnesium carbonate, Antazidum, antacid | chewable | 680 mg/80 mg | 20, 60
11900 | Natriumalginat | sodium alginate, Alginat | suspension | 500 mg/10 ml | 200, 500
12000 | Pantoprazol | pantoprazole | resistant | 20 mg | 7, 14
12100 | Omeprazol | omeprazole | resistantCapsules | 20 mg | 7, 14
12200 | Heilerde | healing clay | capsules | 650 mg | 50, 100
12300 | Heilerde | healing clay | powder | - | 500, 950
12400 | Medizinische Kohle | activated charcoal, Aktivkohle | tablets | 250 mg | 20, 50
12500 | Saccharomyces boulardii | Hefe, yeast, Probiotikum, probiotic | capsules | 250 mg | 10, 20, 50
12600 | Lactobacillus plantarum | Milchsäurebakterien, Probiotikum, probiotic | capsules | - | 20, 60
12700 | Bifidobacterium infantis | Bifidobakterien, Probiotikum, probiotic | capsules | - | 30, 90
12800 | Laktase | lactase, Laktaseenzym | tablets | 3.000 E, 7.000 E, 14.000 E | 50, 100
12900 | Alpha-Galaktosidase | alpha-galactosidase | capsules | 300 E | 40, 90
13000 | Xylose-Isomerase | fructase, Fruktose | capsules | 25 mg | 30, 60
13100 | Elektrolytpulver | electrolyte powder, oral rehydration | sachets | - | 10, 20
13200 | Dimenhydrinat | dimenhydrinate | tablets | 50 mg | 10, 20
13300 | Dimenhydrinat | dimenhydrinate | suppositories | 150 mg | 5, 10
13400 | Ibuprofen | - | film | 200 mg, 400 mg | 10, 20, 50
13500 | Paracetamol | acetaminophen | tablets | 500 mg | 10, 20
13600 | Acetylsalicylsäure | acetylsalicylic acid, ASS | tablets | 100 mg, 500 mg | 20, 50, 100
13700 | Naproxen | - | film | 250 mg | 10, 20
13800 | Cetirizin | cetirizine, Antihistaminikum | film | 10 mg | 7, 20, 50, 100
13900 | Loratadin | loratadine, Antihistaminikum | tablets | 10 mg | 7, 20, 50, 100
14000 | Vitamin D3 | Cholecalciferol, Colecalciferol | tablets | 1.000 I.E., 2.000 I.E. | 50, 100, 200
14100 | Vitamin D3 | Cholecalciferol, Colecalciferol | drops | 1.000 I.E. | 10, 30
14200 | Vitamin B12 | Cyanocobalamin | tablets | 10 µg, 1000 µg | 50, 100
14300 | Folsäure | folic acid | tablets | 0,4 mg, 5 mg | 20, 50, 100
14400 | Eisen(II)-glycin-sulfat | iron, Eisen | resistantCapsules | 100 mg | 20, 50, 100
14500 | Eisen(II)-sulfat | iron, ferrous sulfate, Eisen | retard | 80 mg, 105 mg | 20, 50, 100
14600 | Magnesium | magnesium citrate | effervescent | 243 mg | 20, 60
14700 | Magnesium | magnesium citrate | capsules | 400 mg | 30, 60
14800 | Zink | zinc | tablets | 10 mg, 25 mg | 20, 50, 100
14900 | Calcium und Vitamin D3 | calcium | chewable | 600 mg/400 I.E. | 20, 60, 120
15000 | Omega-3-Fettsäuren | omega-3, Fischöl, fish oil | softgels | 500 mg, 1000 mg | 30, 100
15100 | Melatonin | - | tablets | 0,5 mg, 1 mg | 30, 60
15200 | Baldrianwurzel | valerian | coated | 450 mg, 600 mg | 20, 40
15300 | Lavendelöl | lavender oil | softgels | 80 mg | 14, 28, 56
15400 | Johanniskraut | St John's wort, St John’s wort | film | 600 mg, 900 mg | 20, 60, 100
15500 | Iberis amara und Kamille | candytuft, chamomile | drops | - | 20, 50, 100
15600 | Myrrhe, Kamille und Kaffeekohle | myrrh, chamomile | coated | - | 20, 100
15700 | Artischockenblätter | artichoke leaf | coated | 400 mg | 50, 100
15800 | Curcuma | turmeric, Kurkuma | capsules | 500 mg | 30, 90
15900 | Kamillenblüten | chamomile, Kamillentee, chamomile tea, camomile tea | teaBags | 1,5 g | 15, 20
16000 | Fenchel, Anis und Kümmel | fennel, aniseed, caraway, Bauchtee | teaBags | 2 g | 15, 20
16100 | Pfefferminzblätter | peppermint, Pfefferminztee, peppermint tea | teaBags | 1,5 g | 15, 20
16200 | Xylometazolin | xylometazoline, Nasentropfen | noseSpray | 1 mg/ml | 10, 15
16300 | Dexpanthenol | Panthenol | cream | 50 mg/g | 20, 50, 100
16400 | Zinkoxid | zinc oxide | ointment | 100 mg/g | 25, 100
16500 | Diclofenac | - | gel | 10 mg/g | 60, 120
16600 | Trinknahrung | sip feed, enteral nutrition | powder | - | 400, 850
16700 | Hämorrhoidensalbe mit Hamamelis | witch hazel, haemorrhoids | ointment | 62,5 mg/g | 25, 50
16800 | Lidocain | lidocaine | ointment | 50 mg/g | 25, 50
`;
