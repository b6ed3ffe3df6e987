import { act, render, screen } from '@testing-library/react';

import { InGerman } from '../../UI/testing/InGerman';
import { SilenceNotice } from './SilenceNotice';

afterEach(() => Reflect.deleteProperty(globalThis, 'Notification'));

test.each([
  ['the user has refused', { permission: 'denied' }, 'keine Benachrichtigungen von Kelvo'],
  ['an iPhone gives none to a browser', undefined, 'zum Home-Bildschirm'],
  ['they come', { permission: 'granted' }, ''],
])('where %s, what stands above reminders says so', async (_, Notification, text) => {
  Object.assign(globalThis, { Notification });
  render(<SilenceNotice />, { wrapper: InGerman });
  await act(async () => undefined);
  expect(screen.queryByTestId('silence_notice')?.textContent ?? '').toMatch(text ? new RegExp(text) : /^$/);
});

test('who allows them in the settings and comes back no longer reads it', async () => {
  const Notification = { permission: 'denied' };
  Object.assign(globalThis, { Notification });
  render(<SilenceNotice />, { wrapper: InGerman });
  await screen.findByTestId('silence_notice');
  Notification.permission = 'granted';
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(screen.queryByTestId('silence_notice')).toBeNull();
});
