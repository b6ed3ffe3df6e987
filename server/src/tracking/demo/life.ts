export interface Meal {
  name: string;
  /** Ids of the food database. */
  foods: readonly number[];
}

/** One entry of the journal. The app shows entries of the same category and time on one card. */
export interface Draft {
  /** Hours since midnight, such as 7.5. */
  hour: number;
  trackingType: string;
  /** A slider's position as the app stores it, kilograms, or thousandths of a medication's amount. */
  value?: number;
  text?: string;
  /** Tags as the app stores them, joined with "|". */
  tags?: string;
  meal?: Meal;
  /** The id of a medication in the catalogue. */
  medication?: number;
}

export interface Day {
  /** 0 is the day of the sign-up. */
  index: number;
  /** 0 is Sunday. */
  weekday: number;
}

/** Returns the entries that a fictional person makes on a day. */
export type Life = (day: Day) => readonly Draft[];

/** The stored value of a slider with five positions, the first of which is 0. */
export const step = (position: number): number => Math.max(0, Math.min(4, Math.round(position))) * 25;

/** Variation from -0.5 to 0.5, which makes the values look natural. */
export const wave = (index: number, rhythm: number): number => Math.sin(index * rhythm) / 2;

/** Returns the items of the list in turn, by `index`. */
export function turn<T>(list: readonly [T, ...T[]], index: number): T {
  return list[Math.abs(Math.floor(index)) % list.length] ?? list[0];
}

export const when = (isSo: unknown, ...drafts: readonly Draft[]): readonly Draft[] => (isSo ? drafts : []);
