import { type Language } from '../http/language';

/** German and English. */
export type Words = readonly [de: string, en: string];
export const inWords = ([de, en]: Words, language: Language): string => (language === 'de' ? de : en);

export interface Choice {
  /** Kept in the answers: never give it to another choice. */
  id: number;
  label: Words;
  /** Whoever types one of these words under "Something else" means this choice. */
  names?: readonly string[];
}

/** A condition as the app evaluates it. */
export type When =
  | {
      type: 'comparison';
      operator: '==' | '!=';
      parts: readonly [{ type: 'answer'; question: string }, { type: 'literal'; value: string }];
    }
  | { type: 'user'; group: string }
  | { type: 'default' };

/** After the question: another one than the next, or a note that comes first. The first rule of each kind that holds counts. */
export type Rule = { when: When; goTo: string } | { when: When; note: Words };

interface Asked {
  text: Words;
  hint?: Words;
  /** May be passed without an answer. */
  isOptional?: true;
  /** The program rests on it. */
  isImportant?: true;
  rules?: readonly Rule[];
}
export type Question = Asked &
  (
    | { type: 'info' }
    | { type: 'char' | 'text' | 'date'; placeholder?: Words }
    /** Of whole things only, such as days, from 0. */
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
   * By question: the points of each choice in its order, or those of each step on a scale and of each counted thing.
   * Only questions that everybody is asked give points.
   */
  points: Readonly<Record<string, number | readonly number[]>>;
  /** What a good, a middling and a bad result say. */
  texts: readonly [good: Words, middling: Words, bad: Words];
  /** A bad result is a danger sign of this name: what it says must not wait behind a tab, or below a better score. */
  dangerSign?: Words;
}

/** What an answer points to: by question and choice. */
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
  /** About how long it takes: its intro and its card in the programme both say this. */
  minutes: number;
  blocks: readonly Block[];
  scores: Readonly<Partial<Record<ScoreName, Score>>>;
  signs: readonly Sign[];
}

/** By the number of a choice. */
export const answered = (question: string, operator: '==' | '!=', value: number): When => ({
  type: 'comparison',
  operator,
  parts: [
    { type: 'answer', question },
    { type: 'literal', value: String(value) },
  ],
});

/** Choices numbered from 1: new ones go to the end. */
export const choices = (...labels: readonly Words[]): Choice[] => labels.map((label, index) => ({ id: index + 1, label }));
