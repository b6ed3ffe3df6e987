import { act, fireEvent, render, screen } from '@testing-library/react';

import { alert } from './index';
import { AlertHost } from './AlertHost';

const shown = () => screen.queryByRole('alertdialog');
const press = (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
};
const pressEscape = () => {
  fireEvent.keyUp(document.body, { key: 'Escape' });
};
const ask = (...parameters: Parameters<typeof alert>) => {
  act(() => {
    alert(...parameters);
  });
};

test('shows queued alerts one after the other and calls `onPress` of the pressed button', () => {
  const answers: string[] = [];
  ask('Eintrag löschen?', 'Er ist dann weg.', [
    { text: 'Löschen', style: 'destructive', onPress: () => answers.push('delete') },
    { text: 'Abbrechen', style: 'cancel', onPress: () => answers.push('cancel') },
  ]);
  render(<AlertHost />);
  ask('Danach');

  expect(screen.getByRole('alertdialog', { name: 'Eintrag löschen?', description: 'Er ist dann weg.' })).toBeTruthy();
  press('Löschen');
  expect(answers).toEqual(['delete']);
  expect(screen.getByRole('alertdialog', { name: 'Danach' })).toBeTruthy();
  press('OK');
  expect(shown()).toBeNull();
});

test('Escape and a tap beside the dialog close it only when it can be cancelled', () => {
  const answers: string[] = [];
  render(<AlertHost />);
  ask('Bitte bestätigen', undefined, [{ text: 'Weiter', onPress: () => answers.push('next') }]);
  pressEscape();
  expect(shown()).not.toBeNull();
  press('Weiter');

  ask('Wirklich?', undefined, [
    { text: 'Ja', onPress: () => answers.push('yes') },
    { text: 'Nein', style: 'cancel', onPress: () => answers.push('no') },
  ]);
  fireEvent.mouseDown(screen.getByTestId('alert-backdrop'));
  fireEvent.mouseUp(screen.getByTestId('alert-backdrop'));
  expect(shown()).toBeNull();
  expect(answers).toEqual(['next', 'no']);
});

test('focuses the harmless button first and restores the focus when the dialog closes', () => {
  render(
    <>
      <button type="button">Papierkorb</button>
      <AlertHost />
    </>,
  );
  const opener = screen.getByRole('button', { name: 'Papierkorb' });
  opener.focus();
  ask('Löschen?', undefined, [{ text: 'Löschen', style: 'destructive' }, { text: 'Behalten' }]);
  expect(document.activeElement?.textContent).toBe('Behalten');
  press('Behalten');
  expect(document.activeElement).toBe(opener);
});
