import { type QuestionChoice, type QuestionDefinition } from '@kelvo/core/Api';

type Named = Pick<QuestionDefinition, 'choices' | 'choice_names'>;

/** Whether the choices of this question filter recipes and foods. The text under "other" never does. */
export const isAboutFoods = ({ choice_names: names = {} }: Pick<Named, 'choice_names'>): boolean => Object.keys(names).length > 0;

/** The choices whose names appear in the text as whole words: "Reis" doesn't name "Ei". */
export function choicesNamed({ choices, choice_names: names = {} }: Named, text: string): QuestionChoice[] {
  const words: readonly string[] =
    text
      .normalize()
      .toLowerCase()
      .match(/\p{L}+/gu) ?? [];
  return choices.filter(({ id }) => names[String(id)]?.some((name) => words.includes(name)));
}
