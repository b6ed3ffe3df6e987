import { AlertHost } from '@kelvo/platform/alerts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ComponentType } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { TwoFactorAuthProvider } from '../../Account';
import { InSignIn, serve } from '../../Features/TwoFactorAuthentication/signIn/testing/server';
import { navigationRef } from '../../Routes';
import { DeleteAccountDialog } from '../components/DeleteAccountDialog';
import { UpdatePasswordScreen } from '../password/UpdatePasswordScreen';
import { EditEmailScreen } from './EditEmailScreen';
import { PrivacySettingScreen } from './PrivacySettingScreen';

const Stack = createStackNavigator();

/**
 * Mounts the component as the second route, above an empty "Profile", so that going back has a
 * target that a test can check. The alert host is rendered too, because the tests read and press
 * the alerts as elements of the page.
 */
function open(component: ComponentType) {
  render(
    <Provider store={configureStore({ reducer: () => ({ accountInfo: { hasPassword: true } }) })}>
      <InSignIn>
        <TwoFactorAuthProvider>
          <NavigationContainer ref={navigationRef as never} initialState={{ routes: [{ name: 'Profile' }, { name: 'Page' }] }}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Profile">{() => null}</Stack.Screen>
              <Stack.Screen name="Page" component={component} />
              <Stack.Screen name="DeleteAccount">{() => <Text>All is deleted</Text>}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </TwoFactorAuthProvider>
        <AlertHost />
      </InSignIn>
    </Provider>,
  );
}
/**
 * The asynchronous act also lets promise callbacks that are already due run, so their state
 * updates are applied before the next line.
 */
const press = async (element: HTMLElement) => {
  await act(async () => {
    fireEvent.click(element);
  });
};

test('revokes the consent to usage data and gives it again, but leaves it unchanged after a failure', async () => {
  open(PrivacySettingScreen);
  // Queries the switch anew for each check, so a replaced element cannot give an old answer.
  const consent = () => screen.getByRole<HTMLInputElement>('switch');
  const isGiven = () => consent().checked;
  expect(isGiven()).toBe(true);
  // With null the request gets no answer, which is the failure case here.
  const requests = serve({ 'metadata/': null });
  await press(consent());
  expect(isGiven()).toBe(true);
  // Starts from a given consent: the answer true turns the switch off, then the answer false turns
  // it on again.
  for (const doNotTrack of [true, false]) {
    serve({ 'metadata/': [200, { doNotTrack }] });
    await press(consent());
    await waitFor(() => expect(isGiven()).toBe(!doNotTrack));
  }
  // Matching an array also compares its length, so this list must hold the failed request and
  // nothing from the two later calls of serve.
  expect(requests).toMatchObject([{ body: { doNotTrack: true, acceptedTrackingTimestamp: expect.any(String) } }]);
});

// No answer at all and an answer with status 502 must look the same to the user.
test.each<[string, [number, object] | null]>([
  ['does not answer', null],
  ['has a fault', [502, {}]],
])('shows an error and keeps the new e-mail address in the field when the server %s', async (_what, answer) => {
  open(EditEmailScreen);
  const field = screen.getByTestId<HTMLInputElement>('edit-email-input');
  fireEvent.change(field, { target: { value: 'neu@example.org' } });
  serve({ 'v2/auth/email/': answer });
  await press(screen.getByTestId('editEmailButton'));
  await screen.findByText(/Ein Fehler ist aufgetreten/);
  expect(screen.queryByText('Profil aktualisiert')).toBeNull();
  expect(field.value).toBe('neu@example.org');
  await press(screen.getByText('OK')); // alerts outlive the test
});

test('sends only a valid new password, and keeps the PIN for a second try when the server does not answer', async () => {
  const requests = serve({ 'password/change/start/': [200, { tx_id: 't' }] });
  open(UpdatePasswordScreen);
  const field = (name: 'old' | 'new') => screen.getByTestId(`updatePasswordScreen_${name}_password_input`);
  const submit = () => press(screen.getByTestId('updatePasswordScreen_update_password_button'));
  fireEvent.change(field('old'), { target: { value: 'Altes-Wort-77' } });
  // The first password has no capital letter and must not be sent. The second is valid but ends in
  // a space, which must be missing from the request.
  for (const password of ['sonnenblume-7', 'Sonnenblume-7 ']) {
    // In the second round this proves that the first password caused no request.
    expect(requests).toEqual([]);
    fireEvent.change(field('new'), { target: { value: password } });
    await submit();
  }
  await waitFor(() => expect(requests).toMatchObject([{ body: { new_password: 'Sonnenblume-7' } }]));

  fireEvent.change(await screen.findByTestId('updatePasswordScreen_pinInput'), { target: { value: '246810' } });
  serve({ 'password/change/verify/': null });
  await submit();
  await screen.findByText('Der Server hat nicht geantwortet');
  // The PIN is not typed again before the next submit, so its presence in this list shows that the
  // field kept it.
  const verifications = serve({ 'password/change/verify/': [200, {}] });
  await submit();
  await screen.findByText('Passwort erfolgreich aktualisiert');
  expect(verifications).toMatchObject([{ body: { tx_id: 't', pin: '246810' } }]);
  // The screen was left after the success, which uncovers the route below it.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Profile');
});

test('an account is deleted only after two questions', async () => {
  jest.useFakeTimers();
  // Moves the fake clock and also runs promise callbacks between the timers, inside act so that
  // React applies the updates.
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  open(() => <DeleteAccountDialog isVisible onDismiss={() => undefined} />);
  await pass(1000);
  await press(screen.getByRole('button', { name: 'Verstanden & löschen' }));
  // The first confirmation alone must not open the deletion screen.
  expect(screen.queryByText('All is deleted')).toBeNull();
  await pass(1000);
  await press(screen.getByRole('button', { name: 'Löschen' }));
  await pass(1000);
  expect(screen.queryByText('All is deleted')).not.toBeNull();
  jest.useRealTimers();
});
