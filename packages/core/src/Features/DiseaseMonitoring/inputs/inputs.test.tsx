import { fireEvent, render, screen } from '@testing-library/react';

import { type DiseaseMonitoringQuestion as Question } from '../../../Api';
import { InGerman } from '../../../UI/testing/InGerman';
import { AnswerInput } from './AnswerInput';

/** Renders a question. `answer` returns what was stored when the user continues, or `undefined` when they can't continue. */
function ask(question: Partial<Question>, data?: unknown) {
  const stored = jest.fn<void, [unknown]>();
  const goOn = jest.fn();
  const { unmount } = render(
    <AnswerInput
      question={{ slug: 'q', type: 'integer', question: '', ...question }}
      answer={data === undefined ? undefined : { slug: 'q', data }}
      onSetAnswer={stored}
      getNextQuestion={goOn}
    />,
    { wrapper: InGerman },
  );
  return {
    type: (text: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value: text } }),
    tick: (id: string) => fireEvent.click(screen.getByTestId(`checkbox_${id}`)),
    answer() {
      fireEvent.click(screen.getByTestId('continueButton'));
      const answer = goOn.mock.calls.length > 0 ? stored.mock.lastCall?.[0] : undefined;
      unmount();
      return answer;
    },
  };
}

test.each([
  ['7', {}, '7'],
  ['7,5', {}, undefined],
  ['7 times', {}, undefined],
  ['', {}, undefined],
  ['0', { minimum: 0, maximum: 10 }, '0'],
  ['10', { minimum: 1, maximum: 10 }, '10'],
  ['11', { minimum: 1, maximum: 10 }, undefined],
  ['-1', { minimum: 0, maximum: 10 }, undefined],
])('an integer question accepts only whole numbers within its limits: "%s" with %p', (text, bounds, expected) => {
  const question = ask(bounds);
  question.type(text);
  expect(question.answer()).toBe(expected);
});

test.each([
  ['2,50', 2.5],
  ['0.34', 0.34],
  ['1250,00', 1250],
  ['48,3', 48.3],
  ['48', 48],
  ['1.250', undefined],
  ['<5', undefined],
  ['0,00', undefined],
])('accepts a laboratory value only as laboratories print it: %s', (text, value) => {
  const question = ask({ type: 'decimal' });
  question.type(text);
  expect(question.answer()).toEqual(value && { value, unit_type: 'crp', unit_value: 'mg/l' });
});

test('uses a separate example and separate units for calprotectin', () => {
  const question = ask({ type: 'decimal', predefined_units: 'calprotectin' });
  screen.getByText(/zum Beispiel 187\./);
  question.type('1.250');
  expect(question.answer()).toEqual({ value: 1250, unit_type: 'calprotectin', unit_value: 'µg/g' });
});

test('opens a keyboard with a decimal mark for a laboratory value', () => {
  ask({ type: 'decimal' });
  expect(screen.getByRole('textbox').getAttribute('inputmode')).toBe('decimal');
});

test('stores a laboratory value with the selected unit', () => {
  const question = ask({ type: 'decimal' });
  question.type('1,50');
  fireEvent.click(screen.getByTestId('units_dropdown'));
  fireEvent.click(screen.getByTestId('units_dropdown_option_mg/dl'));
  expect(question.answer()).toEqual({ value: 1.5, unit_type: 'crp', unit_value: 'mg/dl' });
});

test('replaces a single choice by the next one, and keeps multiple choices in the order of ticking', () => {
  const choices = '- [a] Fever\n- [b] Pain\n- [c] Blood';
  const [a, b, c] = ['Fever', 'Pain', 'Blood'].map((label, place) => ({ id: 'abc'[place], label }));
  const single = ask({ type: 'single_choice', choices });
  single.tick('a');
  single.tick('b');
  expect(single.answer()).toEqual([b]);

  const several = ask({ type: 'multiple_choice', choices }, [b]);
  several.tick('c');
  several.tick('a');
  several.tick('b');
  expect(several.answer()).toEqual([c, a]);

  const emptied = ask({ type: 'single_choice', choices }, [b]);
  emptied.tick('b');
  expect(emptied.answer()).toBeUndefined();
});

test('continues only after a choice of yes or no, or after the slider was touched', () => {
  const undecided = ask({ type: 'boolean' });
  undecided.tick('yes');
  undecided.tick('yes');
  expect(undecided.answer()).toBeUndefined();
  const decided = ask({ type: 'boolean' }, true);
  decided.tick('no');
  expect(decided.answer()).toBe(false);

  expect(ask({ type: 'scale' }).answer()).toBeUndefined();
  expect(ask({ type: 'scale' }, 0).answer()).toBe('0');
});
