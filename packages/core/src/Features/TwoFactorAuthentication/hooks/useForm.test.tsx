import { act, renderHook } from '@testing-library/react';

import { useForm } from './useForm';

const isFilled = (text: string) => text !== '';
const start = () =>
  renderHook(() =>
    useForm({
      email: { value: '', error: '', validate: isFilled },
      number: { value: '', error: '', validate: isFilled, transform: (typed: string) => typed.replaceAll(/\D/g, '') },
    }),
  ).result;

test('transforms and validates the typed text, and removes the server error of the field', () => {
  const form = start();
  expect(form.current.form.isValid).toBe(false);
  act(() => form.current.form.onError({ number: ['Falsch.'], other: ['x'] }));
  expect(form.current.form.getFieldProps('number').error).toEqual(['Falsch.']);
  expect(form.current.form.error).toBeUndefined();

  act(() => form.current.form.getFieldProps('number').onChangeText('a'));
  expect(form.current.form.getFieldProps('number')).toMatchObject({ value: '', valid: false, error: '' });
  act(() => form.current.form.getFieldProps('number').onChangeText('4a2'));
  expect(form.current.form.getFieldProps('number')).toMatchObject({ value: '42', valid: true });
});

test.each([
  [undefined, 'Falsch.', undefined],
  ['Network Error', '', 'Network Error'],
  [{ detail: 'Nein.' }, 'Falsch.', '{"detail":"Nein."}'],
])('after the response %j, the field error is "%s" and the form error is %j', (answer, fieldError, formError) => {
  const form = start();
  act(() => form.current.form.setFieldError('email', 'Falsch.'));
  act(() => form.current.form.onError(answer));
  expect([form.current.form.getField('email').error, form.current.form.error]).toEqual([fieldError, formError]);
});

test('setForm fills in only known fields, and only with strings', () => {
  const form = start();
  act(() => form.current.setForm({ email: 'ada@example.org', number: 7, other: 'x' }));
  expect(form.current.form.getField('email')).toMatchObject({ value: 'ada@example.org', isTouched: true, isValid: true });
  expect(form.current.form.getField('number')).toMatchObject({ value: '', isTouched: false });
});
