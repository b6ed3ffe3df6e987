import { type QuestionChoice, type QuestionDefinition } from '@kelvo/core/Api';

type Named = Pick<QuestionDefinition, 'choices' | 'choice_names'>;

/** Only what is ticked here is filtered out of recipes and foods. */
export const isAboutFoods = ({ choice_names: names = {} }: Pick<Named, 'choice_names'>): boolean => Object.keys(names).length > 0;

/** The choices that a text names, as whole words: "Ei" is no part of "Reis". */
export function choicesNamed({ choices, choice_names: names = {} }: Named, text: string): QuestionChoice[] {
  const words: readonly string[] =
    text
      .normalize()
      .toLowerCase()
      .match(/\p{L}+/gu) ?? [];
  return choices.filter(({ id }) => names[String(id)]?.some((name) => words.includes(name)));
}
