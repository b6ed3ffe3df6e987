import { type Texts } from '../http/language';

/** What an answer tells about the inflammation: by choice, or by the value from which on it counts. */
type Points = Readonly<Record<string | number, number>>;

interface Asked {
  /** With the app's markup. */
  text: Texts;
  hint?: Texts;
}

export type Question = Asked &
  (
    | { type: 'boolean'; endsWith: boolean }
    /** Of whole things only, such as days. */
    | { type: 'integer'; maximum: number; points: Points }
    /** From 0 to 10. */
    | { type: 'scale'; ends: readonly [Texts, Texts]; points: Points }
    /** By their ids, which the answers name. */
    | { type: 'single_choice' | 'multiple_choice'; choices: Readonly<Record<string, Texts>>; points: Points }
    /** An earlier day ends the check: what was measured then says nothing any more. */
    | { type: 'date'; oldestInDays: number }
    /** The points count in mg/l and in µg/g. */
    | { type: 'decimal'; measured: 'crp' | 'calprotectin'; points: Points }
  );

/** In the order in which they are asked, until an answer ends the check. */
export type Questions = Readonly<Record<string, Question>>;
