import { setConfig } from '@kelvo/app-config';
import { AlertHost } from '@kelvo/platform/alerts';
import { biometrics } from '@kelvo/platform/biometrics';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';

import { TwoFactorAuthContext } from '../../../Account';
import { getAuthType, setAuthType, setDeviceId } from '../../../Api';
import { InSignIn, serve } from '../signIn/testing/server';
import { OtherLoginOptionsScreen } from './screens/OtherLoginOptionsScreen';

const nothing = () => undefined;
const ada = { diseases: ['IBS'], email: 'ada@example.org', acceptedPeriodicEpaExportTimestamp: '2026-01-01T00:00:00.000Z' };
const account = { userMetaData: ada, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };
const Stack = createStackNavigator();
const SignInArea = ({ route }: { route: { params?: object } }) => <Text>{JSON.stringify(route.params)}</Text>;

function open(answers: Parameters<typeof serve>[0]) {
  const requests = serve({ 'health-id/': [200, { health_ids: ['N1'] }], 'metadata/': [200, {}], ...answers });
  render(
    <InSignIn>
      <TwoFactorAuthContext.Provider value={account}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="OtherLoginOptionsScreen" component={OtherLoginOptionsScreen} />
            <Stack.Screen name="TwoFactorAuthentication" component={SignInArea} />
          </Stack.Navigator>
        </NavigationContainer>
        <AlertHost color="green" />
      </TwoFactorAuthContext.Provider>
    </InSignIn>,
  );
  return requests;
}

beforeEach(async () => {
  setConfig('programs', { IBS: { id: 5, allowGesundheitsIDLogin: true } });
  await Promise.all([setAuthType('combined'), setDeviceId(17)]);
});

test.each([
  ['removed', [200, {}], ['email/password', false, [{ acceptedPeriodicEpaExportTimestamp: null }]]],
  ['not removed', [503, {}], ['combined', true, []]],
] as const)('changes the sign-in method and the consent only if the last health ID is really removed: %s', async (_, answer, expected) => {
  const requests = open({ 'health-id/N1/': answer as [number, object] });
  const sent = (path: string) => requests.filter((request) => request.path === path).map(({ body }) => body);
  fireEvent.click(await screen.findByTestId('deactivate-btn-N1'));
  fireEvent.click(await screen.findByText('Bestätigen'));
  await waitFor(() => expect(sent('health-id/')).toHaveLength(2)); // the list is refetched
  const isFailureTold = () => screen.queryByText('Etwas ist schiefgelaufen.') !== null;
  await waitFor(() => expect([getAuthType(), isFailureTold(), sent('metadata/')]).toEqual(expected));
});

test('shows the new recovery code after linking the device, even if the user cancels the biometric prompt', async () => {
  jest.spyOn(biometrics, 'isSensorAvailable').mockResolvedValue({ available: true, kind: 'generic' });
  jest.spyOn(biometrics, 'createKeys').mockRejectedValue(new Error('User cancellation'));
  await setDeviceId(null);
  open({ 'device/': [200, {}], 'recovery-code/generate/': [200, { code: 'AAAA-BBBB-CCCC', device: 18 }] });
  fireEvent.click(await screen.findByTestId('activate-btn-biometric'));
  expect((await screen.findByText(/RecoveryCodeProfile/)).textContent).toContain('AAAA-BBBB-CCCC');
});
