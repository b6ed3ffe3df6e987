import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, waitFor } from '@testing-library/react';

import { unreadResult } from '../model/unreadResult';
import { useUnreadResult } from './useUnreadResult';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const page = () => navigation.getCurrentRoute()?.name;

function Home() {
  useUnreadResult();
  return null;
}

test('reopens the check once for an unread result, even if another page had covered the home screen at first', async () => {
  await unreadResult.begin();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Chat">{() => null}</Stack.Screen>
        <Stack.Screen name="DiseaseMonitoringIntro">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('Chat')); // before the storage has been read
  await act(() => unreadResult.isThere());
  expect(page()).toBe('Chat');
  act(() => navigation.goBack());
  await waitFor(() => expect(page()).toBe('DiseaseMonitoringIntro'));
  act(() => navigation.goBack());
  await act(() => unreadResult.isThere());
  expect(page()).toBe('Home');
});
