/*
 * Runs the settings screen with a real store and stack navigator under a fixed clock, and checks
 * both the draft on the screen and the options in the store.
 */
import { setClock } from '@kelvo/platform/clock';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers, createStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { FoodInsightsSettings } from '.';
import { InGerman } from '../../UI/testing/InGerman';
import { dashboard } from '../dashboardSlice';

// Months count from 0, so this is noon on 20 March 2026. The latest end that can be picked is
// therefore 19 March.
beforeEach(() => setClock(() => new Date(2026, 2, 20, 12).getTime()));
afterEach(() => setClock(null));

const Stack = createStackNavigator();
const Home = () => null;

/**
 * Starts with the settings on top of `Home`, so that `goBack` has a screen to return to. The
 * returned function reads the store anew on each call.
 */
function open() {
  const store = createStore(combineReducers({ dashboard }));
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{ index: 1, routes: [{ name: 'Home' }, { name: 'Settings' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="Settings" component={FoodInsightsSettings} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
    { wrapper: InGerman },
  );
  return () => store.getState().dashboard.foodInsightsOptions;
}
const press = (text: string) => fireEvent.click(screen.getByText(text));

test('an end before the start moves the start, too; changes apply only after they are saved', () => {
  const options = open();
  expect(screen.queryByText('Beginn')).toBeNull();
  press('Benutzerdefiniert');
  fireEvent.click(screen.getByTestId('food_insights_end'));
  press('10');
  press('OK');
  expect(screen.getByTestId('food_insights_start').textContent).toBe('03/09/26');
  // The screen already shows the new start, but the store still holds the old end and time frame.
  expect(options()).toMatchObject({ isAllTimeActive: true, end: new Date(2026, 2, 19, 4) });

  press('Letzte 7 Tage');
  fireEvent.click(screen.getByRole('switch', { name: 'Doppelte ausblenden' }));
  press('Sichern');
  // The picked dates are saved although the last 7 days are active now.
  expect(options()).toEqual({
    start: new Date(2026, 2, 9, 4),
    end: new Date(2026, 2, 10, 4),
    removeDuplicates: true,
    usePreviousDay: false,
    isAllTimeActive: false,
    isLast30DaysActive: false,
    isLast7DaysActive: true,
    isCustomTimeFrameActive: false,
  });
});
