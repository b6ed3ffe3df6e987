import { foodById } from '../../food';
import { type Language } from '../../http/language';
import { type Entry, type MealItem } from '../../tracking';
import { journalWords } from '../journalWords';
import { archiveTexts } from './texts';

/** The app stores the amount of a medication in thousandths. */
const THOUSAND = 1000;

interface Medication {
  name?: string | null;
}

/** The name of the medication. The user types it into `text` when the catalogue lacks it. In other types of entries, `text` is a note. */
export function medicationIn({ trackingType, medication, text }: Entry): string {
  const own = trackingType === 'medications2' && typeof text === 'string' ? text : '';
  return (medication as Medication | null | undefined)?.name ?? own;
}
const unitIn = ({ medicationUnit }: Entry): string => (medicationUnit as Medication | null | undefined)?.name ?? '';

const idsIn = (list: unknown): number[] => (Array.isArray(list) ? list.flatMap(({ id }: { id?: number }) => id ?? []) : []);

/** The names of the foods in a meal. */
export const foodsIn = ({ foodItems, foodItemSchemas, customFoodItems }: MealItem, language: Language): string[] => [
  // The app puts the same foods into both lists.
  ...[...new Set([...idsIn(foodItems), ...idsIn(foodItemSchemas)])].flatMap((id) => foodById.get(id)?.name[language] ?? []),
  ...(customFoodItems ?? []).map(({ name }) => name),
];

/** Adds the names of the foods for other programs, which don't know our ids. */
export function withFoodNames(meal: MealItem, language: Language): MealItem {
  const named = (list: unknown) => idsIn(list).map((id) => ({ id, name: foodById.get(id)?.name[language] }));
  return { ...meal, foodItems: named(meal.foodItems), foodItemSchemas: named(meal.foodItemSchemas) };
}

/** A row for each entry, the oldest first, in the user's language and time zone. */
export function journalTable(entries: readonly Entry[], photos: ReadonlyMap<string, string>, language: Language, timeZone: string) {
  const said = archiveTexts[language];
  const words = journalWords(language);
  const number = (value: number) => value.toLocaleString(language, { maximumFractionDigits: 3, useGrouping: false });

  // Created only once, because that is slow and a journal has thousands of entries. The Swedish format is "2026-03-10 08:15".
  const clock = new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'short' });

  const answerOf = (entry: Entry): string => {
    const { value } = entry;
    const hasValue = typeof value === 'number';
    switch (entry.trackingType) {
      case 'food':
        return (entry.mealItems ?? []).flatMap(({ name }) => (typeof name === 'string' ? name : [])).join(', ');
      case 'weight':
        return hasValue ? `${number(value)} kg` : '';
      case 'medications2':
        return hasValue ? `${medicationIn(entry)}: ${number(value / THOUSAND)} ${words.unitOf(unitIn(entry))}`.trim() : medicationIn(entry);
      default:
        return words.answerOf(entry) || (typeof entry.text === 'string' ? entry.text : '');
    }
  };

  const rows = entries
    .toSorted((a, b) => Date.parse(a.timestamptracking) - Date.parse(b.timestamptracking))
    .map((entry) => {
      const hasScale = typeof entry.value === 'number' && words.answerOf(entry) !== '';
      return [
        ...clock.format(Date.parse(entry.timestamptracking)).split(' '),
        words.nameOf(entry.trackingType),
        hasScale ? entry.value : null,
        answerOf(entry),
        [...words.tagsOf(entry), ...(entry.mealItems ?? []).flatMap((meal) => foodsIn(meal, language))].join(', '),
        (entry.mealItems ?? []).flatMap(({ realmIdString }) => photos.get(realmIdString) ?? []).join(', '),
      ];
    });
  return [[said.date, said.time, said.entry, said.value, said.said, said.details, said.photo], ...rows];
}
