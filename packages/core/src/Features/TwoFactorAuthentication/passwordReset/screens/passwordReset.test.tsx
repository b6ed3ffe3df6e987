import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type AxiosAdapter } from 'axios';
import { Text } from 'react-native';

import { api } from '../../../../Api';
import { testIds } from '../../testIds';
import { InSignIn, serve } from '../../signIn/testing/server';
import { EnterPinScreen } from './EnterPinScreen';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';

const ids = testIds.EnterPinScreen;
const email = 'ada@example.org';
const wrong = [400, { non_field_errors: ['Falsch.'] }] as [number, object];
const Stack = createStackNavigator();
const NewPassword = () => <Text>A new password</Text>;

/** Delays the responses, so that the screen can show its loading state. */
function answer(answers: Parameters<typeof serve>[0]) {
  const requests = serve(answers);
  const atOnce = api.defaults.adapter as AxiosAdapter;
  api.defaults.adapter = async (config) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    return atOnce(config);
  };
  return requests;
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
async function press(testID: string) {
  fireEvent.click(screen.getAllByTestId(testID).at(-1) as HTMLElement);
  await pass(5);
  await pass(100);
}
async function enter(pin: string) {
  fireEvent.change(screen.getAllByTestId(ids.pinTextInput).at(-1) as HTMLElement, { target: { value: pin } });
  await press(ids.submitButton);
}
const isDisabled = (testID: string) => screen.getAllByTestId(testID).at(-1)?.getAttribute('aria-disabled') === 'true';

async function open() {
  jest.useFakeTimers();
  render(
    <InSignIn>
      <NavigationContainer initialState={{ routes: [{ name: 'ForgotPassword', params: { email } }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="ForgotPassword" component={ForgotPasswordScreen} />
          <Stack.Screen name="EnterPin" component={EnterPinScreen as never} />
          <Stack.Screen name="EnterRecoveryCode" component={NewPassword} />
        </Stack.Navigator>
      </NavigationContainer>
    </InSignIn>,
  );
  answer({ 'reset/start/': [200, { tx_id: 'first' }] });
  await press(testIds.ForgotPasswordScreen.submitButton);
  await pass(2500);
}
afterEach(() => jest.useRealTimers());

test('counts only codes that the server rejects, and requires a new start after five of them', async () => {
  await open();
  answer({ 'reset/verify/': wrong });
  await enter('111111');
  expect(screen.queryByText('Falsch.')).not.toBeNull();
  await enter('222222');
  for (const failure of [null, [503, {}] as [number, object]]) {
    answer({ 'reset/verify/': failure });
    await enter('222222');
    expect(screen.queryByText('Etwas ist schiefgelaufen.')).not.toBeNull();
  }
  answer({ 'reset/verify/': wrong });
  await enter('333333');
  expect(screen.queryByText('Noch 2 Versuche übrig')).not.toBeNull();
  await enter('444444');
  expect(screen.queryByText('Noch 1 Versuch übrig')).not.toBeNull();
  await enter('555555');
  expect(screen.queryByText(/Zu viele fehlgeschlagene Versuche/)).not.toBeNull();
  expect(isDisabled(ids.submitButton)).toBe(true);

  answer({ 'reset/start/': [200, { tx_id: 'next' }] });
  await press(ids.resendButton);
  expect(screen.queryByText(/Wir haben dir eine E-Mail/)).toBeNull(); // the new code is not requested yet
  await press(testIds.ForgotPasswordScreen.submitButton);
  await pass(2500);
  const requests = answer({ 'reset/verify/': [200, { rst_token: 'token' }] });
  await enter('123456');
  expect(requests.map(({ body }) => body)).toEqual([{ pin: '123456', tx_id: 'next' }]);
  expect(screen.queryByText('A new password')).not.toBeNull();
});

test('sends another code after a minute, which replaces the first one', async () => {
  await open();
  expect(screen.queryByText('Code erneut anfordern in 60s')).not.toBeNull();
  expect(screen.queryByTestId(ids.resendButton)).toBeNull();
  jest.setSystemTime(Date.now() + 40_000); // the timers stop while the user reads their e-mails
  await pass(1000);
  expect(screen.queryByText('Code erneut anfordern in 19s')).not.toBeNull();
  jest.setSystemTime(Date.now() - 3_600_000); // the phone's clock is corrected
  for (let second = 1; second <= 19; second += 1) {
    await pass(1000);
  }
  const requests = answer({ 'reset/start/': [200, { tx_id: 'second' }], 'reset/verify/': [200, {}] });
  await press(ids.resendButton);
  expect(screen.queryByText('Code erneut anfordern in 60s')).not.toBeNull();
  await enter('123456');
  expect(requests.map(({ body }) => body)).toEqual([{ email }, { pin: '123456', tx_id: 'second' }]);
});
