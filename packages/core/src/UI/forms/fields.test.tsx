import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { CustomTextInput, Dropdown, InputTypes, OTPInput, PaperTextInput } from '.';
import { InGerman } from '../testing/InGerman';

const draw = (element: React.ReactElement) => render(element, { wrapper: InGerman });

test('a code field keeps the first six characters of what is pasted, and tells the code once', () => {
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
])('the faults of a code stand below it, and describe it: %j', (error, lines) => {
  draw(<OTPInput error={error} />);
  const description = screen.getByRole('textbox').getAttribute('aria-describedby');
  const faults = description === null ? [] : [...(document.getElementById(description)?.children ?? [])];
  expect(faults.map(({ textContent }) => textContent)).toEqual(lines);
});

test('a field is read with the name that stands in it, and with its fault', () => {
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

test('a dropdown follows its screen, and reports each choice', () => {
  const told = jest.fn();
  draw(<Programs told={told} />);
  const field = screen.getByTestId('field');
  expect(field.textContent).toBe('Wähle');
  fireEvent.click(field);
  fireEvent.click(screen.getByTestId('IBD'));
  expect(field.textContent).toBe('Programm IBD');
  expect(screen.queryByRole('listbox')).toBeNull();
  // What it holds already, the choice, and the choice once more as the screen gives it back.
  expect(told.mock.calls.flat()).toEqual(['unknown', 'IBD', 'IBD']);
});

test('a dropdown needs no finger, and Escape closes it', () => {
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

test('Enter submits a field, and the eye shows the password', () => {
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
