export interface Meal {
  name: string;
  /** Ids of the food database. */
  foods: readonly number[];
}

/** Something that was recorded. Entries of one category at the same time make one card. */
export interface Draft {
  /** Since midnight. */
  hour: number;
  trackingType: string;
  /** A slider's position as the app stores it, kilograms, or thousandths of a medication's amount. */
  value?: number;
  text?: string;
  /** Keys, joined with "|". */
  tags?: string;
  meal?: Meal;
  /** An id of the catalogue. */
  medication?: number;
}

export interface Day {
  /** 0 is the day of the sign-up. */
  index: number;
  /** 0 is Sunday. */
  weekday: number;
}

/** What a made-up person records on a day. */
export type Life = (day: Day) => readonly Draft[];

/** The stored value of a slider with five positions, the first of which is 0. */
export const step = (position: number): number => Math.max(0, Math.min(4, Math.round(position))) * 25;

/** Ups and downs without a cause, from -0.5 to 0.5. */
export const wave = (index: number, rhythm: number): number => Math.sin(index * rhythm) / 2;

/** Takes turns. */
export function turn<T>(list: readonly [T, ...T[]], index: number): T {
  return list[Math.abs(Math.floor(index)) % list.length] ?? list[0];
}

export const when = (isSo: unknown, ...drafts: readonly Draft[]): readonly Draft[] => (isSo ? drafts : []);
