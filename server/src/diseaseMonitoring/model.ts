import { type Texts } from '../http/language';

/** How strongly an answer indicates an inflammation. The keys are choices, or the numbers from which on the points are given. */
type Points = Readonly<Record<string | number, number>>;

interface Asked {
  /** May contain the app's markup, such as "[b]". */
  text: Texts;
  hint?: Texts;
}

export type Question = Asked &
  (
    | { type: 'boolean'; endsWith: boolean }
    /** A whole number from 0 to `maximum`, such as a number of days. */
    | { type: 'integer'; maximum: number; points: Points }
    /** From 0 to 10. */
    | { type: 'scale'; ends: readonly [Texts, Texts]; points: Points }
    /** The keys of `choices` are the ids that the answers contain. */
    | { type: 'single_choice' | 'multiple_choice'; choices: Readonly<Record<string, Texts>>; points: Points }
    /** A day longer ago than `oldestInDays` ends the check, because a value measured then is outdated. */
    | { type: 'date'; oldestInDays: number }
    /** The keys of `points` are in mg/l for CRP, and in µg/g for calprotectin. */
    | { type: 'decimal'; measured: 'crp' | 'calprotectin'; points: Points }
  );

/** The questions in the order in which they are asked, until an answer ends the check. */
export type Questions = Readonly<Record<string, Question>>;
