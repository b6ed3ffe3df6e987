import { anyText, listField, type Read, record } from '../http/fields';
import { type Language } from '../http/language';
import { pickText, type Question } from './model';

export interface Answer {
  question: string;
  /** A text, a choice or a list of choices; null when the user skipped an optional question. */
  value: unknown;
  answered: string;
}

interface Chosen {
  /** Null when the user has typed the answer. */
  id: number | null;
  label?: string;
}

/** Returns a function that checks a value: it gives the value back, or undefined when it doesn't fit the question's type. */
export function readValue(question: Question): Read {
  if (!('choices' in question)) {
    return (value) => (value === null ? null : anyText(value));
  }
  const choice: Read = (value) => {
    const { id, label } = (record(value) ?? {}) as Partial<Chosen>;
    const isKnown = id === null ? typeof label === 'string' : question.choices.some((known) => known.id === id);
    return isKnown ? value : undefined;
  };
  return (value) => (value === null ? null : Array.isArray(value) ? listField(choice)(value) : choice(value));
}

const chosenIn = (value: unknown): Chosen[] => [value ?? []].flat() as Chosen[];

/** The ids of what was chosen, without what the user typed. */
export const idsIn = (value: unknown): number[] => chosenIn(value).flatMap(({ id }) => (id === null ? [] : [id]));

/**
 * The words that the user typed. Whole words, because "Ei" (egg) is also a part of "Reis" (rice); normalised, because some keyboards write
 * "ü" as two characters.
 */
export const typedWordsIn = (value: unknown): string[] =>
  chosenIn(value).flatMap(({ id, label = '' }) =>
    id === null
      ? (label
          .normalize()
          .toLowerCase()
          .match(/\p{L}+/gu) ?? [])
      : [],
  );

/** The ids of the choices that have the typed word among their `names`. */
export const findChoiceIds = (question: Question | undefined, word: string): number[] =>
  question && 'choices' in question ? question.choices.flatMap(({ id, names }) => (names?.includes(word) ? id : [])) : [];

/** The value with its choices labelled in the given language, in whichever language the user answered. */
export function translated(question: Question | undefined, value: unknown, language: Language): unknown {
  if (!question || !('choices' in question) || value === null) {
    return value;
  }
  const translate = (chosen: Chosen) => {
    const choice = question.choices.find(({ id }) => id === chosen.id);
    return choice ? { ...chosen, label: pickText(choice.label, language) } : chosen;
  };
  return Array.isArray(value) ? (value as Chosen[]).map(translate) : translate(value as Chosen);
}
