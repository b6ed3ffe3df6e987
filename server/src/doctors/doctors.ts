interface Doctor {
  id: number;
  name: string;
  address: { street: string; postal_code: string; city: string };
}

/** Invented practices. */
const table = `
Dr. med. Annika Mühlbach, Gastroenterologie | Lindenallee 12 | 10115 Berlin
Dr. med. Henning Saalfeld, Innere Medizin | Kastanienweg 4 | 12043 Berlin
Praxis Dr. Wegener und Dr. Osei | Hafenstraße 27 | 20457 Hamburg
Dr. med. Fatma Yıldırım, Allgemeinmedizin | Bahrenfelder Ring 81 | 22761 Hamburg
Dr. med. Korbinian Aigner, Gastroenterologie | Isarufer 9 | 80469 München
Hausarztpraxis am Rosengarten | Rosengartenstraße 3 | 81667 München
Dr. med. Lea Brinkmann, Innere Medizin | Domplatz 18 | 50667 Köln
Dr. med. Tobias Hartung, Allgemeinmedizin | Ehrenfelder Gasse 55 | 50823 Köln
Magen-Darm-Zentrum Dr. Petrowa | Mainufer 101 | 60311 Frankfurt am Main
Dr. med. Jule Reinders, Gastroenterologie | Karlsweg 22 | 70173 Stuttgart
Dr. med. Emil Krawczyk, Innere Medizin | Augustplatz 6 | 04109 Leipzig
Hausarztpraxis Dr. Thiel | Elbhang 14 | 01097 Dresden
`;

export const doctors: readonly Doctor[] = table
  .trim()
  .split('\n')
  .map((line, index) => {
    const [name = '', street = '', place = ''] = line.split(' | ');
    const [postal_code = '', ...city] = place.split(' ');
    return { id: index + 1, name, address: { street, postal_code, city: city.join(' ') } };
  });
