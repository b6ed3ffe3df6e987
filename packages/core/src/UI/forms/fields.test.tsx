import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { CustomTextInput, Dropdown, InputTypes, OTPInput, PaperTextInput } from '.';
import { InGerman } from '../testing/InGerman';

const draw = (element: React.ReactElement) => render(element, { wrapper: InGerman });

test('OTPInput keeps the first six characters of a pasted text, and reports the same code only once', () => {
  const told = jest.fn();
  draw(<OTPInput accessibilityLabel="Code" onChange={told} />);
  const field = screen.getByLabelText<HTMLInputElement>('Code');
  fireEvent.change(field, { target: { value: '1234567' } });
  expect(field.value).toBe('123456');
  fireEvent.change(field, { target: { value: '1234568' } });
  expect(told.mock.calls).toEqual([['123456']]);
});

test.each([
  ['Falsch.', ['Falsch.']],
  [
    ['Falsch.', 'Noch 2 Versuche.'],
    ['Falsch.', 'Noch 2 Versuche.'],
  ],
  ['', []],
])('OTPInput shows its errors below the field and uses them as its accessible description: %j', (error, lines) => {
  draw(<OTPInput error={error} />);
  const description = screen.getByRole('textbox').getAttribute('aria-describedby');
  const faults = description === null ? [] : [...(document.getElementById(description)?.children ?? [])];
  expect(faults.map(({ textContent }) => textContent)).toEqual(lines);
});

test('PaperTextInput has its placeholder as accessible name and its error as accessible description', () => {
  draw(<PaperTextInput placeholder="Dein Name" accessibilityLabel="nickname text input" error="Fehlt noch." />);
  expect(screen.getByRole('textbox', { name: 'Dein Name', description: 'Fehlt noch.' })).toBeTruthy();
});

const options = ['IBS', 'IBD'].map((value) => ({ value, text: `Programm ${value}` }));
const optionText = (value: string) => value;

function Programs({ told }: { told?: (value: string) => void }) {
  const [value, setValue] = useState('unknown');
  const [change] = useState(() => (next: string) => {
    told?.(next);
    setValue(next);
  });
  return (
    <Dropdown
      value={value}
      placeholder="Wähle"
      onChange={change}
      options={options}
      testID="field"
      optionTestID={optionText}
      optionAccessibilityLabel={optionText}
    />
  );
}

test('Dropdown shows the value that its parent passes, and reports each choice', () => {
  const told = jest.fn();
  draw(<Programs told={told} />);
  const field = screen.getByTestId('field');
  expect(field.textContent).toBe('Wähle');
  fireEvent.click(field);
  fireEvent.click(screen.getByTestId('IBD'));
  expect(field.textContent).toBe('Programm IBD');
  expect(screen.queryByRole('listbox')).toBeNull();
  // The initial value, the choice, and the choice again when the parent passes it back as `value`.
  expect(told.mock.calls.flat()).toEqual(['unknown', 'IBD', 'IBD']);
});

test('Dropdown can be used by keyboard alone, and Escape closes it', () => {
  draw(<Programs />);
  const field = screen.getByTestId('field');
  const press = (...keys: string[]) => {
    for (const key of keys) {
      fireEvent.keyDown(document.activeElement ?? document.body, { key });
    }
  };
  field.focus();
  press('ArrowDown', 'ArrowUp', 'ArrowDown', 'ArrowDown', ' ');
  expect(field.textContent).toBe('Programm IBD');
  expect(document.activeElement).toBe(field);
  press(' ');
  expect(screen.queryByRole('listbox')).not.toBeNull();
  fireEvent.keyUp(field, { key: 'Escape' });
  expect(screen.queryByRole('listbox')).toBeNull();
});

test('the text fields submit on Enter, and their eye button toggles the visibility of a password', () => {
  const [submit, toggle] = [jest.fn(), jest.fn()];
  const field = {
    value: 'geheim',
    inputType: InputTypes.password,
    passwordInvisible: true,
    returnKeyClick: submit,
    togglePasswordVisibility: toggle,
  };
  draw(
    <>
      <PaperTextInput {...field} placeholder="Passwort" />
      <CustomTextInput {...field} placeholder="Altes Passwort" />
    </>,
  );
  for (const label of ['Passwort', 'Altes Passwort']) {
    const input = screen.getByLabelText<HTMLInputElement>(label);
    expect(input.type).toBe('password');
    fireEvent.keyDown(input, { key: 'Enter' });
  }
  for (const eye of screen.getAllByLabelText('Passwort anzeigen')) {
    fireEvent.click(eye);
  }
  expect([submit.mock.calls.length, toggle.mock.calls.length]).toEqual([2, 2]);
});
