import { type Life, type Meal, step, turn, wave, when } from './life';

const breakfasts: readonly [Meal, ...Meal[]] = [
  { name: 'Haferbrei mit Banane', foods: [5504, 3272, 2608] },
  { name: 'Brot mit Quark', foods: [1401, 3102, 2606] },
];
const coffeeBreakfast: Meal = { name: 'Brötchen und Kaffee', foods: [3196, 3588, 3097] };
const lunches: readonly [Meal, ...Meal[]] = [
  { name: 'Hähnchen mit Reis', foods: [3222, 3275, 3013] },
  { name: 'Kartoffelsuppe', foods: [3186, 3013, 2416] },
  { name: 'Fisch mit Kartoffeln', foods: [2001, 3186, 3091] },
];
const earlyDinners: readonly [Meal, ...Meal[]] = [
  { name: 'Omelett mit Zucchini', foods: [3096, 3208] },
  { name: 'Brot mit Putenbrust', foods: [1401, 1801, 3046] },
  { name: 'Ofengemüse', foods: [3186, 3013, 1026] },
];
const lateDinners: readonly [Meal, ...Meal[]] = [
  { name: 'Pizza und ein Glas Rotwein', foods: [2707, 2633] },
  { name: 'Gulasch, danach Espresso', foods: [1813, 1330, 2602] },
  { name: 'Reste vom Grillabend', foods: [1803, 2738, 2631] },
];

const PANTOPRAZOLE = 100;
const ANTACID = 11500;

/** Days with coffee in the morning and a late dinner, followed by Rolf's worst nights. */
const lateDays: ReadonlySet<number> = new Set([0, 2, 3, 6, 9, 10, 13, 17, 20, 23, 27, 34, 41]);
const thinDays: ReadonlySet<number> = new Set([5, 12, 19, 26, 33]);

const notes = new Map([
  [3, 'Um elf noch Gulasch gegessen und bis zwei wach gelegen.'],
  [10, 'Grillabend bei den Nachbarn, es wurde spät.'],
  [18, 'Kopfende vom Bett höher gestellt.'],
  [25, 'Eine Woche früher zu Abend gegessen. Kaum noch Sodbrennen.'],
  [34, 'Pizza nach dem Training, das rächt sich sofort.'],
  [42, 'Nach dem Kaffee gestern wieder Brennen. Ab jetzt Tee.'],
]);

/** Rolf has reflux. He learns to eat early and to avoid coffee. */
export const rolf: Life = ({ index, weekday }) => {
  const progress = index / 45;
  const isLate = lateDays.has(index);
  const trouble = (isLate ? 3.6 : 1.4) - progress * 1.2 + wave(index, 2.3);

  const burning = [
    { hour: 22.5, trackingType: 'heartburn', value: step(trouble), tags: isLate ? 'burning' : undefined },
    { hour: 22.5, trackingType: 'reflux', value: step(trouble - 0.7), tags: isLate ? 'gastric acid|hoarseness' : undefined },
  ];
  if (thinDays.has(index)) {
    return burning;
  }
  return [
    { hour: 6.8, trackingType: 'sleep', value: step(lateDays.has(index - 1) ? 1 : 3 + wave(index, 1.1)) },
    ...when(weekday % 2 === 1, { hour: 7, trackingType: 'weight', value: Math.round(942 - index * 0.6 + 8 * wave(index, 2)) / 10 }),
    { hour: 7.1, trackingType: 'medications2', medication: PANTOPRAZOLE, value: 1000 },
    { hour: 7.6, trackingType: 'food', meal: isLate ? coffeeBreakfast : turn(breakfasts, index) },
    { hour: 8, trackingType: 'stool', value: turn([57, 42, 57, 57, 71], index) },
    { hour: 12.4, trackingType: 'food', meal: turn(lunches, index) },
    { hour: 13, trackingType: 'water', value: step(1 + 2 * wave(index, 1.9)) },
    ...when(weekday === 3 || weekday === 6, { hour: 17, trackingType: 'workout', value: turn([0, 50], index), tags: 'biking' }),
    isLate
      ? { hour: 21.6, trackingType: 'food', meal: turn(lateDinners, index) }
      : { hour: 18.2, trackingType: 'food', meal: turn(earlyDinners, index) },
    { hour: 21, trackingType: 'mood', value: step(trouble / 2) },
    { hour: 21, trackingType: 'stress', value: step(1.4 - progress + 2 * wave(index, 0.8)) },
    { hour: 22.3, trackingType: 'stomachPain', value: step(trouble - 0.8), tags: isLate ? 'burning' : undefined },
    { hour: 22.3, trackingType: 'fullness', value: step(trouble - 0.3) },
    ...burning,
    ...when(isLate, { hour: 22.8, trackingType: 'medications2', medication: ANTACID, value: 2000 }),
    ...when(notes.has(index), { hour: 22.9, trackingType: 'notes', text: notes.get(index) }),
  ];
};
