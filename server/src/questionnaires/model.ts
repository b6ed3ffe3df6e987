import { type Language } from '../http/language';

export type Words = readonly [de: string, en: string];
export const pickText = ([de, en]: Words, language: Language): string => (language === 'de' ? de : en);

export interface Choice {
  /** Stored in the users' answers: never reuse it for another choice. */
  id: number;
  label: Words;
  /** Words that mean this choice when the user types them under "Something else". */
  names?: readonly string[];
}

/** A condition in the format that the app evaluates. */
export type When =
  | {
      type: 'comparison';
      operator: '==' | '!=';
      parts: readonly [{ type: 'answer'; question: string }, { type: 'literal'; value: string }];
    }
  | { type: 'user'; group: string }
  | { type: 'default' };

/**
 * What follows a question when the condition holds: a jump to another question, or a note before the next one. Of each kind, only the first
 * matching rule applies. Put notes first: the app ignores one that comes after a matching jump.
 */
export type Rule = { when: When; goTo: string } | { when: When; note: Words };

interface Asked {
  text: Words;
  hint?: Words;
  /** The user may skip the question. */
  isOptional?: true;
  /** The program depends on the answer, and the app says so beside the question. */
  isImportant?: true;
  rules?: readonly Rule[];
}
export type Question = Asked &
  (
    | { type: 'info' }
    | { type: 'char' | 'text' | 'date'; placeholder?: Words }
    /** A whole number from 0 to `maximum`, such as a number of days. */
    | { type: 'integer'; maximum: number }
    /** From 0 to 10, with a word for each end. */
    | { type: 'scale'; ends: readonly [Words, Words] }
    | { type: 'single_choice' | 'multiple_choice'; choices: readonly Choice[]; other?: number; none?: number }
  );

export const isRequired = ({ type, isOptional }: Question): boolean => type !== 'info' && !isOptional;

export interface Block {
  id: number;
  name: string;
  title: Words;
  explanation: Words;
  minutes: number;
  /** In the order in which they are asked. */
  questions: Readonly<Record<string, Question>>;
}

export type Track = 'IBS' | 'IBD' | 'HB';
export type ScoreName = 'SSS' | 'QOL' | 'SODA' | 'QOLRAD' | 'GAD7' | 'PHQ9' | 'FACIT' | 'SIBDQ';

export interface Score {
  name: Words;
  highest: number;
  isHighGood?: true;
  /**
   * By question: a list with the points of each choice, in the order of the choices; for a number or a scale, the factor by which the
   * answer is multiplied. Only questions that everybody is asked may give points.
   */
  points: Readonly<Record<string, number | readonly number[]>>;
  /** The scale for pain. It alone can raise the score: from 7 on, the result is never good, however good the other answers are. */
  pain?: string;
  /** The explanations of a good, a middling and a bad result. */
  texts: readonly [good: Words, middling: Words, bad: Words];
  /** A bad result is also listed among the danger signs, under this name: its text could be hidden behind a tab or below a better score. */
  dangerSign?: Words;
}

/** What it means when the user has ticked this choice of this question. */
export interface Sign {
  kind: 'Main' | 'Danger' | 'Other';
  question: string;
  choice: number;
  name: Words;
  description: Words;
}

export interface Questionnaire {
  slug: string;
  track: Track;
  name: Words;
  explanation: Words;
  intro: Words;
  /** Approximate duration, shown in the questionnaire's intro and on its card in the programme. */
  minutes: number;
  blocks: readonly Block[];
  scores: Readonly<Partial<Record<ScoreName, Score>>>;
  signs: readonly Sign[];
}

/** A condition on the answer to a question; `value` is the id of a choice. */
export const answered = (question: string, operator: '==' | '!=', value: number): When => ({
  type: 'comparison',
  operator,
  parts: [
    { type: 'answer', question },
    { type: 'literal', value: String(value) },
  ],
});

/** Choices with ids from 1. Add new choices at the end: stored answers contain the ids. */
export const choices = (...labels: readonly Words[]): Choice[] => labels.map((label, index) => ({ id: index + 1, label }));
