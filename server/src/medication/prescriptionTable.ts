/** Dispensed on prescription: first id | substance | other names | form | strengths | pack sizes */
export const prescriptionTable = `
100 | Pantoprazol | pantoprazole | resistant | 20 mg, 40 mg | 28, 56, 98
200 | Omeprazol | omeprazole | resistantCapsules | 10 mg, 20 mg, 40 mg | 15, 30, 60, 100
300 | Esomeprazol | esomeprazole | resistant | 20 mg, 40 mg | 30, 60, 90
400 | Lansoprazol | lansoprazole | resistantCapsules | 15 mg, 30 mg | 28, 56, 98
500 | Rabeprazol | rabeprazole | resistant | 10 mg, 20 mg | 28, 98
600 | Famotidin | famotidine | film | 20 mg, 40 mg | 20, 50, 100
700 | Mesalazin | mesalazine, 5-ASA, Mesalamin | resistant | 250 mg, 500 mg | 50, 100, 300
800 | Mesalazin | mesalazine, 5-ASA, Mesalamin | granules | 1000 mg, 1500 mg, 3000 mg | 50, 100
900 | Mesalazin | mesalazine, 5-ASA, Mesalamin | suppositories | 250 mg, 500 mg, 1 g | 10, 30, 90
1000 | Mesalazin | mesalazine, 5-ASA, Mesalamin | enemas | 2 g, 4 g | 7, 28
1100 | Mesalazin | mesalazine, 5-ASA, Mesalamin | foam | 1 g | 14, 56
1200 | Sulfasalazin | sulfasalazine | resistant | 500 mg | 50, 100, 300
1300 | Budesonid | budesonide | resistantCapsules | 3 mg | 20, 50, 100
1400 | Budesonid | budesonide | foam | 2 mg | 14, 28
1500 | Prednisolon | prednisolone, Kortison, cortisone | tablets | 5 mg, 10 mg, 20 mg, 50 mg | 20, 50, 100
1600 | Prednison | prednisone, Kortison, cortisone | tablets | 5 mg, 20 mg | 20, 100
1700 | Azathioprin | azathioprine | film | 25 mg, 50 mg, 100 mg | 50, 100
1800 | Mercaptopurin | mercaptopurine | tablets | 50 mg | 25
1900 | Methotrexat | methotrexate, MTX | syringes | 15 mg, 20 mg, 25 mg | 1, 4, 12
2000 | Methotrexat | methotrexate, MTX | tablets | 2,5 mg, 10 mg | 10, 30
2100 | Adalimumab | Biologikum, biologic | pens | 40 mg, 80 mg | 2, 6
2200 | Adalimumab | Biologikum, biologic | syringes | 40 mg | 2, 6
2300 | Infliximab | Biologikum, biologic | vials | 100 mg | 1, 3
2400 | Ustekinumab | Biologikum, biologic | syringes | 45 mg, 90 mg | 1
2500 | Vedolizumab | Biologikum, biologic | pens | 108 mg | 2, 6
2600 | Golimumab | Biologikum, biologic | pens | 50 mg, 100 mg | 1, 3
2700 | Risankizumab | Biologikum, biologic | pens | 150 mg, 360 mg | 1
2800 | Tofacitinib | JAK | film | 5 mg, 10 mg | 56, 182
2900 | Upadacitinib | JAK | retard | 15 mg, 30 mg, 45 mg | 28, 98
3000 | Mebeverin | mebeverine | film | 135 mg | 50, 100
3100 | Mebeverin | mebeverine | capsules | 200 mg | 30, 60, 100
3200 | Trospiumchlorid | trospium chloride | film | 15 mg, 30 mg | 30, 100
3300 | Prucaloprid | prucalopride | film | 1 mg, 2 mg | 28, 84
3400 | Linaclotid | linaclotide | capsules | 290 µg | 28, 90
3500 | Racecadotril | - | capsules | 100 mg | 20
3600 | Colestyramin | cholestyramine, colestyramine | granules | 4 g | 50, 100
3700 | Rifaximin | - | film | 200 mg, 550 mg | 12, 42, 98
3800 | Metoclopramid | metoclopramide, MCP | tablets | 10 mg | 20, 50
3900 | Domperidon | domperidone | film | 10 mg | 30, 100
4000 | Ondansetron | - | melting | 4 mg, 8 mg | 6, 10
4100 | Ursodeoxycholsäure | ursodeoxycholic acid, UDCA | capsules | 250 mg | 50, 100
4200 | Pankreatin | pancreatin, Pankreasenzyme | resistantCapsules | 10.000 E, 25.000 E, 40.000 E | 50, 100, 200
4300 | Amoxicillin | Antibiotikum, antibiotic | film | 500 mg, 750 mg, 1000 mg | 10, 20
4400 | Ciprofloxacin | Antibiotikum, antibiotic | film | 250 mg, 500 mg | 10, 20
4500 | Metronidazol | metronidazole, Antibiotikum, antibiotic | tablets | 250 mg, 400 mg | 14, 20
4600 | Clarithromycin | Antibiotikum, antibiotic | film | 250 mg, 500 mg | 12, 20
4700 | Doxycyclin | doxycycline, Antibiotikum, antibiotic | tablets | 100 mg, 200 mg | 10, 20
4800 | Ramipril | - | tablets | 2,5 mg, 5 mg, 10 mg | 20, 50, 100
4900 | Candesartan | - | tablets | 8 mg, 16 mg, 32 mg | 28, 98
5000 | Amlodipin | amlodipine | tablets | 5 mg, 10 mg | 20, 50, 100
5100 | Bisoprolol | - | film | 2,5 mg, 5 mg, 10 mg | 30, 50, 100
5200 | Metoprolol | - | retard | 47,5 mg, 95 mg | 30, 100
5300 | Hydrochlorothiazid | hydrochlorothiazide, HCT | tablets | 12,5 mg, 25 mg | 30, 100
5400 | Torasemid | torasemide | tablets | 5 mg, 10 mg | 30, 100
5500 | Simvastatin | Statin | film | 20 mg, 40 mg | 30, 100
5600 | Atorvastatin | Statin | film | 10 mg, 20 mg, 40 mg | 30, 100
5700 | Levothyroxin | levothyroxine, Thyroxin, Schilddrüse, thyroid | tablets | 25 µg, 50 µg, 75 µg, 100 µg | 50, 100
5800 | Metformin | - | film | 500 mg, 850 mg, 1000 mg | 30, 120, 180
5900 | Citalopram | - | film | 10 mg, 20 mg | 20, 50, 100
6000 | Escitalopram | - | film | 10 mg, 20 mg | 20, 50, 100
6100 | Sertralin | sertraline | film | 50 mg, 100 mg | 20, 50, 100
6200 | Amitriptylin | amitriptyline | film | 10 mg, 25 mg, 50 mg | 20, 50, 100
6300 | Mirtazapin | mirtazapine | film | 15 mg, 30 mg | 20, 50, 100
6400 | Duloxetin | duloxetine | resistantCapsules | 30 mg, 60 mg | 28, 98
6500 | Metamizol | metamizole, Novaminsulfon, dipyrone | film | 500 mg | 10, 30, 50
6600 | Metamizol | metamizole, Novaminsulfon, dipyrone | drops | 500 mg/ml | 20, 50, 100
6700 | Levonorgestrel/Ethinylestradiol | Antibabypille, contraceptive pill | coated | 0,1 mg/0,02 mg | 21, 63, 126
6800 | Salbutamol | Asthmaspray, albuterol | inhaler | 0,1 mg | 200
6900 | Cyanocobalamin | Vitamin B12 | syringes | 1000 µg | 5, 10
`;
