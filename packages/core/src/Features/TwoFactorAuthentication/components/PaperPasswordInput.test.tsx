/*
 * Guards the password field against automatic changes to what the user types, in both states of
 * the visibility button.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { InGerman } from '../../../UI/testing';
import { PaperPasswordInput } from './PaperPasswordInput';

test('disables automatic corrections in the password field, both while it is visible and while it is hidden', () => {
  // The value contains quotes and a double dash, which smart punctuation would replace. Without
  // `passwordInvisible` the field starts visible.
  render(<PaperPasswordInput placeholder="Passwort" value={`a"b'c--`} />, { wrapper: InGerman });
  const field = screen.getByLabelText('Passwort');
  // `spellcheck` also controls typographic quotes and dashes in Safari.
  const asTyped = () => ['autocapitalize', 'autocorrect', 'spellcheck'].map((name) => field.getAttribute(name));
  const isHidden = () => field.getAttribute('type') === 'password';
  expect([isHidden(), asTyped()]).toEqual([false, ['none', 'off', 'false']]);
  fireEvent.click(screen.getByRole('button'));
  // Hiding changes the input's type, and the three attributes must survive that.
  expect([isHidden(), asTyped()]).toEqual([true, ['none', 'off', 'false']]);
});
