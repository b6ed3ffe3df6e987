interface Doctor {
  id: number;
  name: string;
  address: { street: string; postal_code: string; city: string };
}

const listOf = (text: string) => text.trim().split(/\s*[|\n]\s*/);

/** Towns are real, everything else is invented. */
const towns = listOf(`
04109 Leipzig | 10115 Berlin | 20457 Hamburg | 80469 München | 50667 Köln | 60311 Frankfurt am Main | 70173 Stuttgart | 01097 Dresden
40213 Düsseldorf | 44135 Dortmund | 45127 Essen | 28195 Bremen | 30159 Hannover | 90402 Nürnberg | 47051 Duisburg | 44787 Bochum
42103 Wuppertal | 33602 Bielefeld | 53111 Bonn | 48143 Münster | 68159 Mannheim | 76133 Karlsruhe | 86150 Augsburg | 65183 Wiesbaden
38100 Braunschweig | 24103 Kiel | 09111 Chemnitz | 52062 Aachen | 06108 Halle (Saale) | 39104 Magdeburg | 79098 Freiburg im Breisgau
47798 Krefeld | 55116 Mainz | 23552 Lübeck | 99084 Erfurt | 18055 Rostock | 34117 Kassel | 66111 Saarbrücken | 14467 Potsdam | 97070 Würzburg
`);

const surnames = listOf(`
Sommer | Mühlbach | Saalfeld | Wegener | Osei | Yıldırım | Aigner | Brinkmann | Hartung | Petrow | Reinders | Krawczyk | Thiel | Albers
Bächle | Çelik | Dahlmann | Eichinger | Farahani | Grothe | Hellwig | Iversen | Jankowski | Kestner | Lindqvist | Marquardt | Nowotny
Oelkers | Pfeiffer | Quandt | Rautenberg | Seiler | Tran | Ullmann | Vogt | Wiesinger | Xanthakis | Yalçın | Zeidler | Ahrendt | Bergström
Conradi | Demirci | Engelbrecht | Fink | Gerlach | Hoang | Illner | Jessen | Kaminski | Lorenz | Matthies
`);

const firstNames = listOf(`
Annika | Henning | Fatma | Korbinian | Lea | Tobias | Jule | Emil | Miriam | Stefan | Aylin | Jonas | Katharina | Piotr | Sabine | Volker
Nadja | Matthias | Ingrid | Cem | Theresa | Ralf | Svenja | Omid | Birgit | Lennart | Carolin
`);

const streets = listOf(`
Lindenallee | Kastanienweg | Hafenstraße | Rosengartenstraße | Domplatz | Karlsweg | Elbhang | Bahnhofstraße | Am Stadtpark | Mühlgasse
Schillerstraße | Marktplatz | Ringstraße | Gartenweg | Am Alten Tor | Ulmenweg | Brückenstraße | Sonnenhang | Parkallee
`);

const practices: ((firstName: string, surname: string) => string)[] = [
  (firstName, surname) => `Dr. med. ${firstName} ${surname}, Gastroenterologie`,
  (_, surname) => `Hausarztpraxis Dr. ${surname}`,
  (firstName, surname) => `Dipl.-Psych. ${firstName} ${surname}, Psychotherapie`,
  (firstName, surname) => `Dr. med. ${firstName} ${surname}, Innere Medizin`,
  (firstName, surname) => `Dr. med. ${firstName} ${surname}, Allgemeinmedizin`,
  (_, surname) => `Magen-Darm-Zentrum Dr. ${surname}`,
  (firstName, surname) => `${firstName} ${surname}, Psychologische Psychotherapie`,
];

const turn = <T>(list: readonly T[], step: number): T => list[step % list.length] as T;

const PRACTICES = 260;

/** Always the same doctors. The lists have lengths that don't divide each other, so each practice gets a different combination. */
export const doctors: readonly Doctor[] = Array.from({ length: PRACTICES + towns.length }, (_, index) => {
  const [postal_code = '', ...words] = turn(towns, index).split(' ');
  const city = words.join(' ');
  const name =
    index < PRACTICES ? turn(practices, index)(turn(firstNames, index), turn(surnames, index)) : `Stadtklinik ${city}, Innere Medizin`;
  return { id: index + 1, name, address: { street: `${turn(streets, index)} ${((index * 7) % 89) + 1}`, postal_code, city } };
});
