import { type Medication, medications } from './medications';

const umlauts: Readonly<Record<string, string>> = { ä: 'ae', ö: 'oe', ü: 'ue', ß: 'ss' };
const plain = (text: string) => text.toLowerCase().replaceAll('ß', 'ss').normalize('NFD').replaceAll(/\p{M}/gu, '');
const spelledOut = (text: string) => text.toLowerCase().replaceAll(/[äöüß]/g, (letter) => umlauts[letter] ?? letter);

/** The texts to search in. "Säure" is found as "säure", "saure" and "saeure". */
const index = medications.map((medication) => {
  const text = `${medication.name} ${medication.otherNames}`;
  return { medication, start: plain(medication.name), text: `${plain(text)} ${plain(spelledOut(text))}` };
});

/** The medications that contain every word, first those whose name begins with the whole query. */
export function searchByWords(query: string): Medication[] {
  const wanted = plain(query.normalize('NFC')).trim();
  const words = wanted.split(/,?\s+/).filter(Boolean);
  // A typed strength must match exactly: " 1 mg" finds neither "10 mg" nor a pack of one. The user can add a medication that isn't found.
  const [strength = ''] = /(^| )[\d.,]+ [mµ]?g\b/.exec(wanted) ?? [];
  const found = index.filter(({ text }) => text.includes(strength) && words.every((word) => text.includes(word)));
  const begins = found.filter(({ start }) => start.startsWith(wanted));
  return [...begins, ...found.filter((entry) => !begins.includes(entry))].map(({ medication }) => medication);
}

/** Scanners report the pharmacy number with or without its leading dash. */
export function searchByBarCode(code: string): Medication[] {
  const digits = code.trim().replace(/^-/, '');
  return medications.filter(({ barCodes }) => barCodes.some((barCode) => barCode.replace('-', '') === digits));
}
