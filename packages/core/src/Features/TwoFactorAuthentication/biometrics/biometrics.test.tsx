/*
 * Checks the biometric sign-in from three sides: whether a device offers it, what the login screen
 * does when it fails, and whether it stays enabled after the device is linked again. The failure
 * cases render the real login screen in a small navigator, with the server's answers and the
 * platform's signature call under the test's control.
 */
import { biometrics, type Sensor } from '@kelvo/platform/biometrics';
import { apiLevel } from '@kelvo/platform/device';
import { signingKeys } from '@kelvo/platform/signingKeys';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { getBiometricsEnabled, setBiometricsEnabled, setDeviceId, setDeviceKey } from '../../../Api';
import { useBiometricSensors } from '../hooks/useBiometricSensors';
import { LoginScreen } from '../signIn/screens/LoginScreen';
import { linkDevice } from '../signIn/model/linkDevice';
import { InSignIn, serve } from '../signIn/testing/server';

// Replaces only `apiLevel` and keeps the rest of the module.
jest.mock('@kelvo/platform/device', () => ({ ...jest.requireActual<object>('@kelvo/platform/device'), apiLevel: jest.fn() }));

const generic = Promise.resolve<Sensor>({ available: true, kind: 'generic' });
// The second column is the Android API level, undefined where there is none. The limit lies
// between 29 and 30. A sensor of a kind other than the accepted one counts as not available, and
// so does a check that rejects.
test.each([
  ['a browser with a sensor', undefined, () => generic, 'available'],
  ['an Android phone', 30, () => generic, 'available'],
  ['an old Android phone', 29, () => generic, 'not available'],
  ['a device with an iris scanner', undefined, () => Promise.resolve({ available: true, kind: 'iris' } as never), 'not available'],
  ['a device without a sensor', undefined, () => Promise.resolve({ available: false }), 'not available'],
  ['a device whose sensor check fails', undefined, () => Promise.reject(new Error('broken')), 'not available'],
])('tells whether the biometric sign-in is available on %s', async (_, level, sensor, expected) => {
  jest.mocked(apiLevel).mockResolvedValue(level);
  jest.spyOn(biometrics, 'isSensorAvailable').mockImplementation(sensor);
  const { result } = renderHook(useBiometricSensors);
  // The state stays at `loading` until `checkBiometrics` is called and has its answer.
  expect(result.current.biometricState).toBe('loading');
  act(() => result.current.checkBiometrics());
  await waitFor(() => expect(result.current.biometricState).toBe(expected));
});

/**
 * One body serves the three endpoints below, since both challenge steps read a login token and a
 * challenge from it.
 */
const challenge = { loginToken: 'l', challenge: 'c' };
const answers = {
  'login/possession/challenge/': [200, challenge],
  'login/possession/': [200, challenge],
  'login/biometric/challenge/': [200, challenge],
} as Parameters<typeof serve>[0];
const Stack = createStackNavigator();
/**
 * Its text shows that a refusal led to the `LoginNoDeviceKey` route.
 */
const Unlinked = () => <Text>The device is to be linked</Text>;

// Each row gives the error of the signature call, the changed server answers, the expected text
// and the expected flag. 'Key permanently INVALIDATED' also proves that upper and lower case don't
// matter, while 'broken' matches no known part and counts as unknown. In the last two rows the
// possession request already fails, so the signature is never asked for and its error can be null.
test.each([
  ['a newly added fingerprint', new Error('Key permanently INVALIDATED'), {}, /biometrischen Einstellungen wurden geändert/, 'disabled'],
  ['a missing key', new Error('Key not found: none'), {}, /biometrischen Einstellungen wurden geändert/, 'disabled'],
  ['a broken sensor', new Error('broken'), {}, 'Etwas ist schiefgelaufen.', 'enabled'],
  ['a lost connection', null, { 'login/possession/': null }, 'Etwas ist schiefgelaufen.', 'enabled'],
  ['a device that the server refuses', null, { 'login/possession/': [400, {}] }, 'The device is to be linked', 'enabled'],
] as const)('handles a biometric sign-in that fails because of %s', async (_, failure, change, text, flag) => {
  jest.spyOn(biometrics, 'createSignature').mockRejectedValue(failure);
  // The spy can carry calls over from an earlier row, which would spoil the count below.
  const deleteKeys = jest.spyOn(biometrics, 'deleteKeys').mockClear();
  await signingKeys.create('com.kelvo.deviceKey');
  await setBiometricsEnabled('enabled');
  // The row's answers are spread last, so they replace the successful ones for the same path.
  serve({ ...answers, ...(change as typeof answers) });
  render(
    <Provider store={createStore(() => ({}))}>
      <InSignIn>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Login" component={LoginScreen} />
            <Stack.Screen name="LoginNoDeviceKey" component={Unlinked} />
          </Stack.Navigator>
        </NavigationContainer>
      </InSignIn>
    </Provider>,
  );
  // No button is pressed before this: the sign-in starts by itself when the login screen opens.
  await screen.findByText(text);
  expect(getBiometricsEnabled()).toBe(flag);
  // Only a lost key may delete the keys. After other failures the user can try again with the same
  // key.
  expect(deleteKeys).toHaveBeenCalledTimes(flag === 'disabled' ? 1 : 0);
});

// The stored device number is 17. If the server answers with 18, biometrics are switched off; with
// 17 they stay enabled.
test.each([
  ['another', 18, 'disabled'],
  ['the same', 17, 'enabled'],
])('keeps biometrics enabled only if the device gets the same number when it is linked again: %s number', async (_, device, flag) => {
  // The old link must be stored completely before `linkDevice` runs, because the outcome depends
  // on the previous number.
  await Promise.all([setBiometricsEnabled('enabled'), setDeviceKey('of the device'), setDeviceId(17)]);
  serve({ 'device/': [200, {}], 'recovery-code/generate/': [200, { code: 'AAAA-BBBB-CCCC', device }] });
  await linkDevice();
  expect(getBiometricsEnabled()).toBe(flag);
});
