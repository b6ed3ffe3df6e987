/*
 * Checks that choices are found by the whole words of a typed text, first with a small German
 * question and then with a table of texts, whose second column lists the words to be found.
 */
import { typedTexts } from '../testing/typedTexts';
import { choicesNamed } from './typedChoices';

const [egg, peanut, other] = [4, 5, 98].map((id) => ({ id, label: `Choice ${id}` }));
/**
 * Choice 98 has no names here, so no text can select it.
 */
const question = { choices: [egg, peanut, other], choice_names: { 4: ['ei', 'eier'], 5: ['erdnuss', 'erdnüsse'] } } as never;

test.each([
  ['Erdnüsse', [peanut]],
  ['EIER und Erdnuss!', [egg, peanut]],
  ['Reis, Eis', []],
  ['', []],
])('"%s" selects the choices that it names', (text, choices) => {
  expect(choicesNamed(question, text)).toEqual(choices);
  expect(choicesNamed({ choices: [] }, text)).toEqual([]); // for a question such as "What else helps you?"
});

test.each(typedTexts)('finds the same words in "%s" as the server', (text, words) => {
  const all = typedTexts.flatMap(([, found]) => found);
  // Each word becomes a choice with its position as id. A word that stood twice in the table would
  // also be found twice.
  const choices = all.map((label, id) => ({ id, label }));
  const named = choicesNamed({ choices, choice_names: Object.fromEntries(all.map((word, id) => [id, [word]])) }, text);
  expect(named.map(({ label }) => label)).toEqual(words);
});
