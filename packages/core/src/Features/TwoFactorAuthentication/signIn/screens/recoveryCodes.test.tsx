/*
 * Runs the recovery code screens inside a real stack navigator, with mocked server responses and a
 * fake clock. One test follows the whole path from the request in the profile, through copying and
 * confirming the code, back to the profile. The other looks at the code's card before and after
 * the response arrives. Since Jest's fake timers are on, nothing that waits for a timer happens
 * until a test calls pass.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { testIds } from '../../testIds';
import { InSignIn, serve } from '../testing/server';
import { RecoveryCodeConfirmationScreen } from './RecoveryCodeConfirmationScreen';
import { RecoveryCodeProfileScreen } from './RecoveryCodeScreen';

const Stack = createStackNavigator();
const Profile = () => <Text>The profile</Text>;
/**
 * Wrapped in act so that React has applied the updates caused by the timers and promises before
 * the next expectation reads the screen.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * Starts with two routes and index 1, so the requested page is on top and the profile lies beneath
 * it. That gives the page something to return to when it closes.
 */
function open(page: string) {
  render(
    <Provider store={createStore(() => ({}))}>
      <InSignIn>
        <NavigationContainer initialState={{ routes: [{ name: 'App' }, { name: page }], index: 1 }}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="App" component={Profile} />
            <Stack.Screen name="RecoveryCodeConfirmation" component={RecoveryCodeConfirmationScreen} />
            <Stack.Screen name="RecoveryCodeProfile" component={RecoveryCodeProfileScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </InSignIn>
    </Provider>,
  );
}

async function press(testID: string) {
  fireEvent.click(screen.getByTestId(testID));
  await pass(10);
}

test('the user can request a new recovery code in the profile, copy it and confirm it', async () => {
  jest.useFakeTimers();
  const requests = serve({ 'recovery-code/generate/': [201, { code: 'AAAA-BBBB-CCCC' }] });
  // The first write to the clipboard fails and later ones succeed, so the first press below must
  // not claim that the code was copied, while the second must.
  const writeText = jest.fn().mockRejectedValueOnce(new Error('not allowed')).mockResolvedValue(undefined);
  Object.assign(navigator, { clipboard: { writeText } });
  open('RecoveryCodeConfirmation');
  await press(testIds.LoginInfoScreen.continueButton);
  await pass(2500);

  const ids = testIds.RecoveryCodeScreen;
  expect(screen.getByTestId(ids.copyRecoveryCodeButton).textContent).toBe('AAAA-BBBB-CCCC');
  expect(requests).toHaveLength(1); // a second request would invalidate the displayed code
  await press(ids.copyRecoveryCodeButton);
  expect(screen.queryByText('Code kopiert')).toBeNull();
  await press(ids.copyRecoveryCodeButton);
  expect(screen.queryByText('Code kopiert')).not.toBeNull();
  expect(writeText).toHaveBeenLastCalledWith('AAAA-BBBB-CCCC');

  // Continuing has no effect until the box is ticked: the button is still there after the first
  // press, and only the press after the tick leads back to the profile.
  await press(ids.continueButton);
  expect(screen.queryByTestId(ids.continueButton)).not.toBeNull();
  await press(ids.informedCheckBox);
  await press(ids.continueButton);
  await pass(1000);
  expect(screen.queryByTestId(ids.continueButton)).toBeNull();
  expect(screen.queryByText('The profile')).not.toBeNull();
});

test('while a recovery code is being created, its empty card is announced as loading', async () => {
  jest.useFakeTimers();
  serve({ 'recovery-code/generate/': [201, { code: 'AAAA-BBBB-CCCC' }] });
  open('RecoveryCodeProfile');
  const card = (name: string) => screen.getByRole('button', { name });
  // Checked before the clock moves, so the response has not been displayed yet and the card's
  // accessible name is the loading text.
  expect(card('wird geladen ...')).toBe(screen.getByTestId(testIds.RecoveryCodeScreen.copyRecoveryCodeButton));
  await pass(1000);
  expect(card('AAAA-BBBB-CCCC')).toBeTruthy();
});
