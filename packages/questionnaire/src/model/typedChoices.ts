import { type QuestionChoice, type QuestionDefinition } from '@kelvo/core/Api';

type Named = Pick<QuestionDefinition, 'choices' | 'choice_names'>;

const wordsIn = (text: string): readonly string[] => text.toLowerCase().match(/\p{L}+/gu) ?? [];
/** They name nothing, in either language. */
const fillers = ['und', 'oder', 'auch', 'alle', 'alles', 'and', 'or', 'also', 'all'];

/** The choices that a text names, as whole words: "Ei" is no part of "Reis". */
export const choicesNamed = ({ choices, choice_names: names = {} }: Named, text: string): QuestionChoice[] => {
  const words = wordsIn(text);
  return choices.filter(({ id }) => names[String(id)]?.some((name) => words.includes(name)));
};

/** What of a text names no choice. None where the choices have no names, and any text will do. */
export function unknownWords({ choice_names: names = {} }: Named, text: string): string[] {
  const known = Object.values(names).flat();
  return known.length > 0 ? (text.match(/\p{L}+/gu) ?? []).filter((word) => ![...known, ...fillers].includes(word.toLowerCase())) : [];
}
