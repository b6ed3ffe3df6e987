import { type Life, type Meal, step, turn, wave, when } from './life';

const breakfasts: readonly [Meal, ...Meal[]] = [
  { name: 'Porridge mit Heidelbeeren', foods: [5504, 1102] },
  { name: 'Brot mit Ei', foods: [1402, 3096] },
  { name: 'Joghurt mit Erdbeeren', foods: [1502, 3012] },
];
const calmMeals: readonly [Meal, ...Meal[]] = [
  { name: 'Hähnchen mit Reis und Karotten', foods: [3222, 3275, 3013] },
  { name: 'Lachs mit Kartoffeln und Spinat', foods: [3083, 3186, 3091] },
  { name: 'Reispfanne mit Zucchini', foods: [3275, 3208, 3008] },
  { name: 'Omelett mit Gurkensalat', foods: [3096, 3046] },
  { name: 'Ofenkartoffeln mit Quark', foods: [3186, 1503] },
];
const onionMeals: readonly [Meal, ...Meal[]] = [
  { name: 'Spaghetti mit Tomatensauce', foods: [3739, 3722, 3206, 2997] },
  { name: 'Linseneintopf', foods: [1203, 3013, 3206, 2997] },
  { name: 'Gemüsecurry', foods: [3275, 1001, 3206, 2997] },
];

const PEPPERMINT_OIL = 10201;
const SIMETICONE = 10400;

/** The days on which Mia eats onions and garlic, her worst ones. They become rare once she has found the cause. */
const onionDays: ReadonlySet<number> = new Set([1, 2, 5, 8, 9, 12, 15, 16, 20, 24, 31, 40]);
const busyDays: ReadonlySet<number> = new Set([4, 11, 18, 19, 27, 34, 41]);
/** Days on which she records only pain and bloating. */
const thinDays: ReadonlySet<number> = new Set([6, 13, 21, 29, 36]);

const notes = new Map([
  [1, 'Mittags Spaghetti in der Kantine. Der Bauch war den ganzen Abend ein Ballon.'],
  [5, 'Linseneintopf bei Mama. Abends Krämpfe.'],
  [9, 'Immer wieder nach Zwiebeln! Ich lasse sie ein paar Tage weg.'],
  [16, 'Currysauce im Büro, da war bestimmt Knoblauch drin.'],
  [23, 'Eine ruhige Woche, fast ohne Beschwerden.'],
  [31, 'Einladung bei Lena. Ich wollte nicht schon wieder nachfragen …'],
  [38, 'Habe in der Kantine nach Gerichten ohne Zwiebeln gefragt. Ging ganz einfach.'],
  [40, 'Im Restaurant war doch Knoblauch in der Sauce.'],
  [43, 'Abends lange spazieren, das tat gut.'],
  [45, 'Gut geschlafen und ohne Bauchweh aufgewacht.'],
]);
const otherSymptoms = new Map([
  [8, 'Kalte Hände und etwas zittrig'],
  [20, 'Rückenschmerzen, wie vor einer Erkältung'],
  [40, 'Herzklopfen nach dem Essen'],
  [44, 'Müde Augen'],
]);
const skin = new Map([
  [2, 'dry|redness'],
  [10, 'pimples'],
  [24, 'dry'],
  [39, 'pimples|oily'],
  [44, 'clear'],
]);

/** The strength of her period on each of its four days. It comes every 28 days. */
const period = [33, 100, 66, 33];
const periodDay = (index: number) => (index + 18) % 28;

/** Mushy after a day with onions, hard on busy days, otherwise normal. */
function morningStool(index: number): number {
  if (onionDays.has(index - 1)) {
    return 85;
  }
  return busyDays.has(index) ? 14 : turn([57, 42, 57, 71, 28], index + (index > 21 ? 0 : 3));
}

/** Mia has an irritable bowel. In the six weeks since her sign-up she finds out what she tolerates. */
export const mia: Life = ({ index, weekday }) => {
  const progress = index / 45;
  const hadOnions = onionDays.has(index);
  const hadOnionsYesterday = onionDays.has(index - 1);
  const isBusy = busyDays.has(index);
  const isWeekend = weekday % 6 === 0;
  const stress = (isWeekend ? 0.6 : 1.6) + (isBusy ? 1.8 : 0) - progress;
  const trouble = (hadOnions ? 3.4 : 1.2) - progress + wave(index, 1.7);
  const meals = hadOnions ? onionMeals : calmMeals;
  const bleeding = period[periodDay(index)];

  const digestion = [
    { hour: 20.5, trackingType: 'pain', value: step(trouble), tags: hadOnions ? 'cramping' : undefined },
    { hour: 20.5, trackingType: 'bloating', value: step(trouble + 0.5), tags: hadOnions ? 'gassy|gurgling sound' : undefined },
  ];
  if (thinDays.has(index)) {
    return digestion;
  }
  return [
    { hour: 7, trackingType: 'sleep', value: step((isWeekend ? 4 : 3) - (hadOnionsYesterday ? 1 : 0) - stress / 4) },
    ...when(weekday % 3 === 1, { hour: 7.1, trackingType: 'weight', value: Math.round(645 - index / 5 + 6 * wave(index, 2)) / 10 }),
    { hour: 7.5, trackingType: 'food', meal: turn(breakfasts, index) },
    ...when(index < 28 || index > 42, { hour: 7.6, trackingType: 'medications2', medication: PEPPERMINT_OIL, value: 1000 }),
    { hour: 8.2, trackingType: 'stool', value: morningStool(index), tags: hadOnionsYesterday ? 'urgent' : undefined },
    ...when(skin.has(index), { hour: 8.4, trackingType: 'skin', tags: skin.get(index) }),
    ...when(bleeding, { hour: 8.5, trackingType: 'periodCycle', value: bleeding, tags: 'cramps' }),
    { hour: 12.5, trackingType: 'food', meal: turn(meals, index) },
    { hour: 12.6, trackingType: 'water', value: step(1 + 2 * wave(index, 1.3)) },
    ...when(hadOnions, { hour: 15.5, trackingType: 'stool', value: index % 2 ? 100 : 85, tags: 'urgent' }),
    ...when(weekday === 0, { hour: 15.8, trackingType: 'workout', value: 0, tags: 'walking' }),
    ...when(weekday === 2 || weekday === 4, { hour: 17.8, trackingType: 'workout', value: turn([50, 0, 100], index), tags: 'yoga' }),
    { hour: 18.8, trackingType: 'food', meal: turn(meals, index + 2) },
    ...when(hadOnions, { hour: 19.8, trackingType: 'medications2', medication: SIMETICONE, value: 2000 }),
    ...when(
      index % 2 === 0,
      { hour: 20.2, trackingType: 'stomachPain', value: step(trouble - 1) },
      { hour: 20.2, trackingType: 'fullness', value: step(trouble) },
    ),
    ...when(
      index % 3 === 0,
      { hour: 20.3, trackingType: 'heartburn', value: step(trouble - 1) },
      { hour: 20.3, trackingType: 'reflux', value: step(trouble - 1.5) },
    ),
    ...digestion,
    { hour: 21, trackingType: 'mood', value: step((trouble + stress) / 2) },
    { hour: 21, trackingType: 'stress', value: step(stress), tags: isBusy ? 'pressured' : undefined },
    ...when(
      isBusy || periodDay(index) === 27,
      { hour: 21.1, trackingType: 'headache', value: step(stress), tags: 'tension' },
      { hour: 21.1, trackingType: 'otherPain', value: step(stress - 1), tags: 'back' },
    ),
    { hour: 21.2, trackingType: 'water', value: step(2 + 2 * wave(index, 0.9)) },
    ...when(notes.has(index), { hour: 21.5, trackingType: 'notes', text: notes.get(index) }),
    ...when(otherSymptoms.has(index), { hour: 21.6, trackingType: 'additionalSymptoms', text: otherSymptoms.get(index) }),
  ];
};
