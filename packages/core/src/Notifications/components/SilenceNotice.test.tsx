import { openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { InGerman } from '../../UI/testing/InGerman';
import { Reminder } from '../reminders/Reminder';
import { RemindersListScreen } from '../screens/RemindersListScreen';
import { SilenceNotice } from './SilenceNotice';

const Stack = createStackNavigator();

afterEach(() => Reflect.deleteProperty(globalThis, 'Notification'));

test.each([
  ['the user has refused them', { permission: 'denied' }, 'keine Benachrichtigungen von Kelvo'],
  ['the iPhone’s browser does not support them', undefined, 'zum Home-Bildschirm'],
  ['they are allowed', { permission: 'granted' }, ''],
])('shows the right notice about notifications when %s', async (_, Notification, text) => {
  Object.assign(globalThis, { Notification });
  render(<SilenceNotice />, { wrapper: InGerman });
  await act(async () => undefined);
  expect(screen.queryByTestId('silence_notice')?.textContent ?? '').toMatch(text ? new RegExp(text) : /^$/);
});

test('hides the notice when the user returns after allowing notifications in the settings', async () => {
  const Notification = { permission: 'denied' };
  Object.assign(globalThis, { Notification });
  render(<SilenceNotice />, { wrapper: InGerman });
  await screen.findByTestId('silence_notice');
  Notification.permission = 'granted';
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  expect(screen.queryByTestId('silence_notice')).toBeNull();
});

test('asks for the permission again when the user switches a reminder on, unless they have refused it', async () => {
  const requestPermission = jest.fn(async () => 'default');
  const Notification = { permission: 'denied', requestPermission };
  Object.assign(globalThis, { Notification });
  await openLocalDatabase();
  Reminder.createDefaultReminders();
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="RemindersList" component={RemindersListScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: InGerman },
  );
  const flip = () => act(async () => fireEvent.click(screen.getByRole('switch', { name: 'Trage dein Mittagessen ein' })));
  await flip();
  await flip();
  Notification.permission = 'default';
  await flip();
  await waitFor(() => expect(requestPermission).toHaveBeenCalledTimes(1));
});
