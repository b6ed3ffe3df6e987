/*
 * Tests the inputs through QuestionnaireQuestion, so the choice of component by type is covered as
 * well. The helper ask plays the part of the page: it holds the answer in state and passes it back
 * down. The tests then type, tap or leave a field and compare the reported answer with what is on
 * the screen.
 */
import { InGerman } from '@kelvo/core/UI/testing';
import { keepUnsavedText, openLocalDatabase } from '@kelvo/database';
import { type AnswerValue, type QuestionDefinition } from '@kelvo/core/Api';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { aQuestionnaire, questionOf } from '../testing/questionnaire';
import { QuestionnaireQuestion } from './QuestionnaireQuestion';
import { TestIds } from './testIds';

/** Renders a question as its page does. Returns a function that gives the present answer. */
function ask(parts: Partial<QuestionDefinition> & Pick<QuestionDefinition, 'type'>): () => AnswerValue {
  const question = questionOf(aQuestionnaire({ asked: { block: 1, ...parts } }), 'asked');
  let answer: AnswerValue = null;
  function Asked() {
    const [value, setValue] = useState<AnswerValue>(null);
    // Copied out at every render, so the returned function gives the latest answer and not the one
    // from the first render.
    answer = value;
    return <QuestionnaireQuestion question={question} answerValue={value} setAnswerValue={setValue} />;
  }
  render(<Asked />, { wrapper: InGerman });
  return () => answer;
}
const field = () => screen.getByTestId<HTMLInputElement>('input-question');

test.each([
  ['12', true],
  ['07', true],
  ['3 ', true],
  ['0,5', false],
  ['1.5', false],
  ['1-2', false],
  ['1 2', false],
  ['1e1', false],
  ['½', false],
])('keeps a number as typed, and shows an error if it is not a whole number: %j', (typed, isWhole) => {
  const answer = ask({ type: 'integer', minimum: 0, maximum: 14 });
  // Types one character at a time onto what the field shows at that moment. An input that dropped
  // the comma of "0,5" would end with "05" and fail.
  for (const key of typed) {
    fireEvent.change(field(), { target: { value: field().value + key } });
  }
  fireEvent.blur(field());
  // A text that is not a whole number yields two messages, of which one matches the pattern, hence
  // the count of 1.
  expect([answer(), field().value, screen.queryAllByText(/eine ganze Zahl/).length]).toEqual([typed, typed, isWhole ? 0 : 1]);
});

test.each([
  ['1', /unter dem Minimum von 2/],
  ['15', /übersteigt das Maximum von 14/],
])('shows an error for a number outside the bounds once the user leaves the field, until they change it: %s', (value, message) => {
  ask({ type: 'integer', minimum: 2, maximum: 14 });
  fireEvent.change(field(), { target: { value } });
  expect(screen.queryByText(message)).toBeNull();
  fireEvent.blur(field());
  expect(screen.getByText(message)).toBeTruthy();
  // An empty field has no error, even though the user has left it before.
  fireEvent.change(field(), { target: { value: '' } });
  expect(field().getAttribute('aria-invalid')).toBeNull();
});

test('leaves a scale unanswered until the user touches it, and then accepts even the lowest value', () => {
  const answer = ask({ type: 'scale', minimum: 0, maximum: 10, placeholder: 'none || unbearable' });
  expect(answer()).toBeNull();
  expect(screen.getByTestId('placeholder-right').textContent).toBe('unbearable');
  const slider = screen.getByTestId('slider');
  // The slider already stands at 0, so the key cannot move it, yet it must turn the missing answer
  // into '0'.
  fireEvent.keyDown(slider, { key: 'ArrowLeft' });
  expect(answer()).toBe('0');
  fireEvent.keyDown(slider, { key: 'ArrowRight' });
  expect(answer()).toBe('1');
});

// The third case stays ticked because deleting down to "E" ends the link between the text and the
// tick, so the later "M" cannot untick it. In the fourth, "Eis" unticks the choice, and going back
// to "Ei" by deleting does not tick it again.
test.each([
  [['Ei', 'Eis'], false],
  [['Ei', 'Ei ', 'Ei', 'Eis'], false],
  [['Ei', 'E', '', 'M'], true],
  [['Ei', 'Eis', 'Ei', 'E'], false],
  [['Ei', 'tap', 'tap', 'Eis'], true], // unticked and ticked again by the user
])('a choice can be ticked by typing its name under "other"; after %j, it is ticked: %j', (steps, isTicked) => {
  // The ids are the positions 0 and 1, which other_option and the key in choice_names refer to.
  const choices = ['Hühnerei', 'Etwas anderes'].map((label, id) => ({ id, label }));
  ask({ type: 'multiple_choice', choices, other_option: 1, choice_names: { 0: ['ei'] } });
  const box = (label: string) => screen.getByTestId(TestIds.checkboxChoice(label));
  // The text field exists only while "other" is selected.
  fireEvent.click(box('Etwas anderes'));
  for (const step of steps) {
    if (step === 'tap') {
      fireEvent.click(box('Hühnerei'));
    } else {
      fireEvent.change(screen.getByTestId('questionnaire-other-input'), { target: { value: step } });
    }
  }
  expect(box('Hühnerei').getAttribute('aria-checked')).toBe(String(isTicked));
});

test('restores a long answer that the user was writing when the phone closed the app', async () => {
  await openLocalDatabase();
  // The key must equal the one that TextQuestion builds from the two slugs.
  keepUnsavedText('/asked', 'Seit dem Sommer');
  const answer = ask({ type: 'text' });
  expect([answer(), field().value]).toEqual(['Seit dem Sommer', 'Seit dem Sommer']);
});
