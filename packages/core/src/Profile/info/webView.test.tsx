import { apiConfig } from '@kelvo/app-config/constants';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { View } from 'react-native';

import { navigationRef } from '../../Routes';
import { WebViewScreen } from './WebViewScreen';

const OWN = 'https://api.example.org/v1/';
const Stack = createStackNavigator();
const Start = () => <View testID="start" />;

const goTo = (link: string) => act(() => navigationRef.navigate('InAppBrowser', { link, title: 'Mehr dazu' }));

async function open(link: string) {
  apiConfig.djangoBaseUrl = OWN;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Start" component={Start} />
        <Stack.Screen name="InAppBrowser" component={WebViewScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByTestId('start');
  goTo(link);
}
const frame = () => document.querySelector('iframe');

test('shows our own pages in a frame without access to the app', async () => {
  await open(`${OWN}pages/7`);
  await screen.findByText('Mehr dazu');
  expect([frame()?.src, frame()?.getAttribute('sandbox')]).toEqual([`${OWN}pages/7`, 'allow-scripts allow-popups']);
});

test('opens other sites in a new tab, after another press if the browser blocks it, and ignores other kinds of addresses', async () => {
  const tab = { opener: window, location: { href: '' } };
  const openWindow = jest
    .spyOn(window, 'open')
    .mockReturnValueOnce(null)
    .mockReturnValue(tab as unknown as Window);
  await open('https://example.org/');
  fireEvent.click(await screen.findByTestId('open_page_beside'));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('Start'));
  expect(tab).toEqual({ opener: null, location: { href: 'https://example.org/' } });
  expect(frame()).toBeNull();

  openWindow.mockClear();
  goTo('javascript:alert(1)');
  await screen.findByText('Mehr dazu');
  expect([frame(), openWindow.mock.calls]).toEqual([null, []]);
});
