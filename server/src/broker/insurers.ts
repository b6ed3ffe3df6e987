export interface Insurer {
  organizationName: string;
  /** The insurer's URL as an OpenID provider. The app uses it as the insurer's id. */
  issuer: string;
}

/** The four in the first line exist. The others are invented. */
const names = `
AOK | Barmer | DKV | Techniker Krankenkasse
AOK Nordküste | BKK Ahornhof | BKK Alpenblick | BKK Bergbau und Hütte | BKK Bleichert | BKK Deichland | BKK Donaubogen | BKK Eisenwerk
BKK Feinmechanik | BKK Glashütten | BKK Hansekontor | BKK Inselbahn | BKK Kornhaus | BKK Lindenhof | BKK Maschinenbau Süd | BKK Neckarwerke
BKK Optik und Uhren | BKK Papiermühle | BKK Rheinhafen | BKK Salzgrund | BKK Textil Oberland | BKK Uferstadt | BKK Verkehr Mitte | BKK Wollspinner
Bürgerkasse Brandenburg | Bürgerkasse Franken | Die Offene Krankenkasse | Elbgesund | Ersatzkasse der Angestellten | Familienkasse Morgenrot
Gesundheitskasse Harz | Gesundheitskasse Ostsee | Handwerkskasse Weser | Hebammen- und Pflegekasse | IKK Altmark | IKK Bayerwald | IKK Eifel
IKK Küste und Heide | IKK Saaletal | IKK Sauerland | Kasse der Buchdrucker | Kasse der Künstler und Medien | Landkrankenkasse Allgäu
Landkrankenkasse Emsland | Landkrankenkasse Uckermark | Lotsenkasse | Novum Krankenkasse | Pflegekasse Sonnentor
Reederkasse Nord | Schornsteinfegerkasse | Seekasse Fischland | Solidaris Krankenkasse | Studierendenkasse Campus | Vita Krankenkasse
Winzerkasse Mosel | Zukunft Krankenkasse
`;

const slug = (name: string): string =>
  name
    .toLowerCase()
    .normalize('NFD')
    .replaceAll(/\p{M}/gu, '')
    .replaceAll(/[^a-z]+/g, '-');

/** In the order in which the app shows them. */
export const insurers: readonly Insurer[] = names
  .trim()
  .split(/\s*[|\n]\s*/)
  .sort((a, b) => a.localeCompare(b, 'de'))
  .map((organizationName) => ({ organizationName, issuer: `https://${slug(organizationName)}.example/health-id` }));
