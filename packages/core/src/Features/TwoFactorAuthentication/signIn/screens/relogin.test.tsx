/*
 * Follows a user who has only a health ID through signing in again: from the relogin screen to the
 * page of an insurer or the insurer selection, and on to the end of the login. The target screens
 * are replaced by one component that prints its route, so the text on the screen proves both where
 * the app went and with which parameters.
 */
import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { persistSavedProfile } from '../../../../Account';
import { setPreferedProvider } from '../../../../Api';
import { emitGesundheitsIdConnected } from '../../healthID/events';
import { InSignIn } from '../testing/server';
import { GesundheitsIDReloginScreen } from './GesundheitsIDReloginScreen';

jest.spyOn(window, 'open').mockReturnValue(null); // jsdom opens no page for the insurer

const Stack = createStackNavigator();
/**
 * JSON.stringify returns undefined for missing params, so a route opened without them reads
 * "LoginComplete undefined".
 */
const Opened = () => {
  const { name, params } = useRoute();
  return <Text>{`${name} ${JSON.stringify(params)}`}</Text>;
};

test.each([
  ['at the insurer of their last sign-in', 'tk', 'GesundheitsIDLoginScreen {"provider":{"id":"tk"},"type":"login"}'],
  ['at an insurer that they select', null, 'GesundheitsIDProviderSelectorScreen {"type":"login"}'],
])('a user who has only a health ID signs in %s', async (_, provider, opened) => {
  // Both values must be stored before rendering, because the screen takes the nickname and the
  // preferred insurer from there.
  await Promise.all([setPreferedProvider(provider), persistSavedProfile({ nickname: 'Ada' })]);
  render(
    <Provider store={createStore(() => ({ accountInfo: { diseases: [] } }))}>
      <InSignIn>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="GesundheitsIDReLoginScreen" component={GesundheitsIDReloginScreen} />
            {['GesundheitsIDLoginScreen', 'GesundheitsIDProviderSelectorScreen', 'LoginComplete'].map((name) => (
              <Stack.Screen key={name} name={name} component={Opened} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </InSignIn>
    </Provider>,
  );
  await screen.findByText('Ada');
  fireEvent.click(screen.getByTestId('login-via-gesundheits-id-button'));
  await screen.findByText(opened);
  // Stands in for the insurer's page reporting back; the event alone must complete the login,
  // without another press.
  act(() => emitGesundheitsIdConnected({ idToken: 'of the broker' }));
  await screen.findByText('LoginComplete undefined');
  expect(screen.queryByText(opened)).toBeNull();
});
