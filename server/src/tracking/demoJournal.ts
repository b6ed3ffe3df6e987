import { accountByEmail, demoAccounts } from '../accounts';
import { type ServerContext } from '../context';
import { journalOf } from './journal';

const DAYS = 30;

/** Ids of the food database. */
const BREAKFASTS = [
  [5504, 3272, 1102],
  [1404, 3096, 3722],
  [3044, 1102, 5504],
];
const MILD_MEALS = [
  [3275, 3222, 3013],
  [3186, 3083, 3208],
  [1306, 3722, 3208],
];
const HEAVY_MEALS = [
  [3739, 3206, 2997, 3722],
  [1203, 3206, 3275],
];
const NOTES = [
  'Viel unterwegs gewesen, mittags nur schnell etwas gegessen.',
  'Abends lange spazieren, das tat gut.',
  'Schlecht geschlafen, Termin im Büro.',
];

const STEPS = [0, 25, 50, 75, 100];
const step = (level: number): number => STEPS[Math.max(0, Math.min(STEPS.length - 1, Math.round(level)))] ?? 0;
const pick = <T>(list: readonly T[], index: number): T | undefined => list[index % list.length];

interface Draft {
  hour: number;
  trackingType: string;
  value?: number;
  text?: string;
  tags?: string;
  foods?: readonly number[];
}

/** A believable day: heavy food and stress show in the stomach, and bad days come in waves. */
function dayOf(day: number): Draft[] {
  const isHeavy = day % 4 === 1 || day % 7 === 5;
  const stress = (day % 7 < 5 ? 1.2 : 0.3) + (day % 6 === 4 ? 2 : 0);
  const trouble = (isHeavy ? 1.1 : 0) + stress * 0.6 + Math.sin(day / 4) * 0.5;
  const dinner = isHeavy ? pick(HEAVY_MEALS, day) : pick(MILD_MEALS, day + 1);
  return [
    { hour: 7, trackingType: 'sleep', value: step(3.4 - stress / 2) },
    { hour: 7.5, trackingType: 'food', foods: pick(BREAKFASTS, day) },
    {
      hour: 8.2,
      trackingType: 'stool',
      value: trouble > 2 ? 85 : trouble > 1.2 ? 71 : trouble > 0 ? 57 : 42,
      tags: trouble > 2.2 ? 'urgent' : undefined,
    },
    { hour: 12.6, trackingType: 'food', foods: pick(MILD_MEALS, day) },
    ...(trouble > 1.8 ? [{ hour: 14, trackingType: 'stool', value: 85 }] : []),
    { hour: 15, trackingType: 'bloating', value: step(trouble + 0.4) },
    ...(day % 3 === 0 ? [{ hour: 17.5, trackingType: 'workout', value: pick([0, 50, 50, 100], day / 3) }] : []),
    { hour: 18.8, trackingType: 'food', foods: dinner },
    { hour: 20.5, trackingType: 'pain', value: step(trouble) },
    { hour: 21, trackingType: 'stress', value: step(stress) },
    { hour: 21, trackingType: 'mood', value: step((trouble + stress) / 2) },
    { hour: 21.2, trackingType: 'water', value: step(2 + (day % 3)) },
    ...(day % 6 === 2 ? [{ hour: 21.5, trackingType: 'notes', text: pick(NOTES, Math.floor(day / 6)) }] : []),
  ];
}

/** The last 30 days of the first demo account, the same for everybody who starts on the same day. */
export function seed(context: ServerContext): void {
  const account = accountByEmail(context, demoAccounts[0]?.email ?? '');
  if (!account) {
    return;
  }
  const { entries } = journalOf(context, account);
  const now = context.now();
  for (let ago = DAYS; ago >= 0; ago -= 1) {
    const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() - ago);
    for (const [index, { hour, foods, ...fields }] of dayOf(DAYS - ago).entries()) {
      const moment = new Date(midnight.getTime() + hour * 3600_000);
      if (moment < now) {
        const timestamp = moment.toISOString();
        const realmIdString = `demo-${timestamp.slice(0, 10)}-${index}`;
        const times = { timestamptracking: timestamp, timestampentry: timestamp, timestampLastModified: timestamp };
        const meal = {
          realmIdString: `${realmIdString}-meal`,
          orderingNumber: 0,
          foodItems: [],
          foodItemSchemas: (foods ?? []).map((id) => ({ id })),
          customFoodItems: [],
          isFavourite: false,
          timestampLastModified: timestamp,
        };
        entries[realmIdString] = { realmIdString, ...fields, ...times, mealItems: foods ? [meal] : [], needsSync: false, deleted: false };
      }
    }
  }
  context.save();
}
