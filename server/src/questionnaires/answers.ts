import { anyText, listOf, type Read, record } from '../http/fields';
import { type Language } from '../http/language';
import { inWords, type Question } from './model';

export interface Answer {
  question: string;
  /** A text, a choice or a list of choices; null when an optional question was passed. */
  value: unknown;
  answered: string;
}

interface Chosen {
  /** None for what the user has typed himself. */
  id: number | null;
  label?: string;
}

/** The value as the question's type has it; undefined when it does not fit. */
export function readValue(question: Question): Read {
  if (!('choices' in question)) {
    return (value) => (value === null ? null : anyText(value));
  }
  const choice: Read = (value) => {
    const { id, label } = (record(value) ?? {}) as Partial<Chosen>;
    const isKnown = id === null ? typeof label === 'string' : question.choices.some((known) => known.id === id);
    return isKnown ? value : undefined;
  };
  return (value) => (value === null ? null : Array.isArray(value) ? listOf(choice)(value) : choice(value));
}

const chosenIn = (value: unknown): Chosen[] => [value ?? []].flat() as Chosen[];

/** The ids of what was chosen, without what the user typed. */
export const idsIn = (value: unknown): number[] => chosenIn(value).flatMap(({ id }) => (id === null ? [] : [id]));

/** What the user typed, word by word: "Ei" is no part of "Reis". Some keyboards write "ü" as two signs. */
export const typedIn = (value: unknown): string[] =>
  chosenIn(value).flatMap(({ id, label = '' }) =>
    id === null
      ? (label
          .normalize()
          .toLowerCase()
          .match(/\p{L}+/gu) ?? [])
      : [],
  );

/** The choices that he means by such a word. */
export const namedBy = (question: Question | undefined, word: string): number[] =>
  question && 'choices' in question ? question.choices.flatMap(({ id, names }) => (names?.includes(word) ? id : [])) : [];

/** The value in the reader's language, whatever it was answered in. */
export function translated(question: Question | undefined, value: unknown, language: Language): unknown {
  if (!question || !('choices' in question) || value === null) {
    return value;
  }
  const translate = (chosen: Chosen) => {
    const choice = question.choices.find(({ id }) => id === chosen.id);
    return choice ? { ...chosen, label: inWords(choice.label, language) } : chosen;
  };
  return Array.isArray(value) ? (value as Chosen[]).map(translate) : translate(value as Chosen);
}
