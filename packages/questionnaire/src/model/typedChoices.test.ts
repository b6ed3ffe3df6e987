import { choicesNamed, unknownWords } from './typedChoices';

const [egg, peanut, other] = [4, 5, 98].map((id) => ({ id, label: `Choice ${id}` }));
const question = { choices: [egg, peanut, other], choice_names: { 4: ['ei', 'eier'], 5: ['erdnuss', 'erdnüsse'] } } as never;

test.each([
  ['Erdnüsse', [peanut], []],
  ['EIER und Erdnuss!', [egg, peanut], []],
  ['Reis, Eis', [], ['Reis', 'Eis']],
  ['Kiwi oder Ei', [egg], ['Kiwi']],
  ['', [], []],
])('"%s" ticks what it names, and says what can’t be filtered', (text, choices, unknown) => {
  expect([choicesNamed(question, text), unknownWords(question, text)]).toEqual([choices, unknown]);
  expect(unknownWords({ choices: [] }, text)).toEqual([]); // such as: "What else helps you?"
});
