import { accountByEmail } from '../accounts';
import { type ServerContext } from '../context';
import { medications } from '../medication';
import { type Draft, type Life, type Meal } from './demo/life';
import { mia } from './demo/mia';
import * as others from './demo/others';
import { rolf } from './demo/rolf';
import { type Entry, journalOf } from './journal';

/** The demo journals, by the part of the account's e-mail address before the "@". */
const { anna, ...named } = others;
export const lives = { mia, rolf, ...named, 'ohne-geraet': anna } satisfies Record<string, Life>;

/** The fields that the app sends with an entry, so that all devices of the user know the medication. */
function medicationOf(id: number) {
  const medication = medications.find((one) => one.id === id);
  if (!medication) {
    throw new Error(`There is no medication ${id}.`);
  }
  const { name, barCodes, unit } = medication;
  const medicationUnit = unit && { ...unit, deleted: false };
  return { medication: { id, name, barCodes: barCodes.join(', '), defaultUnit: medicationUnit, deleted: false }, medicationUnit };
}

const mealOf = ({ name, foods }: Meal, realmIdString: string, timestampLastModified: string) => ({
  realmIdString,
  name,
  orderingNumber: 0,
  foodItems: [],
  foodItemSchemas: foods.map((id) => ({ id })),
  customFoodItems: [],
  isFavourite: false,
  timestampLastModified,
});

function entryOf({ hour: _, meal, medication, ...values }: Draft, moment: Date, realmIdString: string): Entry {
  const timestamp = moment.toISOString();
  return {
    realmIdString,
    ...values,
    ...(medication !== undefined && medicationOf(medication)),
    mealItems: meal ? [mealOf(meal, `${realmIdString}-meal`, timestamp)] : [],
    timestamptracking: timestamp,
    timestampentry: timestamp,
    timestampLastModified: timestamp,
    needsSync: false,
    deleted: false,
  };
}

/** The entries from the day of the sign-up until now. */
export function createDemoEntries(name: keyof typeof lives, signUp: Date, now: Date): Entry[] {
  const entries: Entry[] = [];
  for (let index = 0; ; index += 1) {
    const day = new Date(signUp.getFullYear(), signUp.getMonth(), signUp.getDate() + index);
    if (day > now) {
      return entries;
    }
    for (const [place, draft] of lives[name]({ index, weekday: day.getDay() }).entries()) {
      const moment = new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, Math.round(draft.hour * 60));
      if (moment <= now) {
        entries.push(entryOf(draft, moment, `${name}-${index}-${place}`));
      }
    }
  }
}

export function seed(context: ServerContext): void {
  for (const name of Object.keys(lives) as (keyof typeof lives)[]) {
    const account = accountByEmail(context, `${name}@kelvo.example`);
    if (account) {
      const { entries } = journalOf(context, account);
      const signUp = new Date(account.metadata.onboardingDoneOnDate ?? context.now());
      for (const entry of createDemoEntries(name, signUp, context.now())) {
        entries.put(entry.realmIdString, entry);
      }
    }
  }
}
