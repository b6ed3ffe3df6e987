import { keepUnsavedText, openLocalDatabase } from '@kelvo/database';
import { render, screen } from '@testing-library/react';

import { InGerman } from '../../UI/testing';
import { MessageForm } from './MessageForm';

test.each([
  ['restores a draft that was not sent', [], 'Hilft Ingwer?'],
  ['does not restore a draft that has arrived as a message', ['Hilft Ingwer?', 'Ja.'], ''],
])('%s', async (_, messages: string[], expected) => {
  await openLocalDatabase();
  keepUnsavedText('chat', 'Hilft Ingwer?');
  render(<MessageForm isSent={(text) => messages.includes(text)} postMessage={async () => undefined} />, { wrapper: InGerman });
  expect(screen.getByTestId<HTMLInputElement>('chatInput').value).toBe(expected);
});
