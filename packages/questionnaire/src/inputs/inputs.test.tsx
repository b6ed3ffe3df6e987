import { InGerman } from '@kelvo/core/UI/testing';
import { keepUnsavedText, openLocalDatabase } from '@kelvo/database';
import { type AnswerValue, type QuestionDefinition } from '@kelvo/core/Api';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { aQuestionnaire, questionOf } from '../testing/questionnaire';
import { QuestionnaireQuestion } from './QuestionnaireQuestion';

/** Shows a question as its page does. Gives the answer so far. */
function ask(parts: Partial<QuestionDefinition> & Pick<QuestionDefinition, 'type'>): () => AnswerValue {
  const question = questionOf(aQuestionnaire({ asked: { block: 1, ...parts } }), 'asked');
  let answer: AnswerValue = null;
  function Asked() {
    const [value, setValue] = useState<AnswerValue>(null);
    answer = value;
    return <QuestionnaireQuestion question={question} answerValue={value} setAnswerValue={setValue} />;
  }
  render(<Asked />, { wrapper: InGerman });
  return () => answer;
}
const field = () => screen.getByTestId<HTMLInputElement>('input-question');

test('a whole number is taken key by key; what else is typed disappears, and the user is told', () => {
  const answer = ask({ type: 'integer', minimum: 1, maximum: 14 });
  const wrong = 'Die Eingabe darf nur aus Zahlen bestehen';
  const type = (text: string, value: string | null, isWrong: boolean) => {
    fireEvent.change(field(), { target: { value: text } });
    expect([answer(), field().value, screen.queryAllByText(wrong).length]).toEqual([value, value ?? '', isWrong ? 1 : 0]);
  };
  type('-', null, true);
  type('1', '1', false);
  type('1,', '1', true);
  type('15', '15', false);
  fireEvent.blur(field());
  expect(screen.getByText(/übersteigt das Maximum von 14/)).toBeTruthy();
  type('07', '07', true);
  type('', '', false);
});

test('a scale has no answer before it is touched, also when its lowest value is meant', () => {
  const answer = ask({ type: 'scale', minimum: 0, maximum: 10, placeholder: 'none || unbearable' });
  expect(answer()).toBeNull();
  expect(screen.getByTestId('placeholder-right').textContent).toBe('unbearable');
  const slider = screen.getByTestId('slider');
  fireEvent.keyDown(slider, { key: 'ArrowLeft' });
  expect(answer()).toBe('0');
  fireEvent.keyDown(slider, { key: 'ArrowRight' });
  expect(answer()).toBe('1');
});

test('a long answer that was being written when the phone ended the app is there again', async () => {
  await openLocalDatabase();
  keepUnsavedText('/asked', 'Seit dem Sommer');
  const answer = ask({ type: 'text' });
  expect([answer(), field().value]).toEqual(['Seit dem Sommer', 'Seit dem Sommer']);
});
