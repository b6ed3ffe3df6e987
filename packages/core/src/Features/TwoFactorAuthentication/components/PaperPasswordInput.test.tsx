import { fireEvent, render, screen } from '@testing-library/react';

import { InGerman } from '../../../UI/testing';
import { PaperPasswordInput } from './PaperPasswordInput';

test('a password reaches the server as it was typed, shown or hidden', () => {
  render(<PaperPasswordInput placeholder="Passwort" value={`a"b'c--`} />, { wrapper: InGerman });
  const field = screen.getByLabelText('Passwort');
  // Safari takes the last one for typographic quotes and dashes, too.
  const asTyped = () => ['autocapitalize', 'autocorrect', 'spellcheck'].map((name) => field.getAttribute(name));
  const isHidden = () => field.getAttribute('type') === 'password';
  expect([isHidden(), asTyped()]).toEqual([false, ['none', 'off', 'false']]);
  fireEvent.click(screen.getByRole('button'));
  expect([isHidden(), asTyped()]).toEqual([true, ['none', 'off', 'false']]);
});
