import { keepUnsavedText, openLocalDatabase } from '@kelvo/database';
import { render, screen } from '@testing-library/react';

import { InGerman } from '../../UI/testing';
import { MessageForm } from './MessageForm';

test.each([
  ['that was not sent is in the field again', [], 'Hilft Ingwer?'],
  ['that arrived after its writer had left is not offered twice', ['Hilft Ingwer?', 'Ja.'], ''],
])('a message %s', async (_, messages: string[], expected) => {
  await openLocalDatabase();
  keepUnsavedText('chat', 'Hilft Ingwer?');
  render(<MessageForm isSent={(text) => messages.includes(text)} postMessage={async () => undefined} />, { wrapper: InGerman });
  expect(screen.getByTestId<HTMLInputElement>('chatInput').value).toBe(expected);
});
