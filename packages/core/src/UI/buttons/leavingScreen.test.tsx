/*
 * Presses a button twice in a row on the top screen of a real stack navigator and checks that its
 * action runs once. `Button` doesn't block taps itself, so the test rests on the focus check in
 * `Touchable`.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';

import { Button } from '.';

const Stack = createStackNavigator();

test('ignores a second press while the first one is closing the screen', async () => {
  const save = jest.fn();
  function Editor() {
    const navigation = useNavigation();
    return (
      <Button
        accessibilityLabel="Save"
        onPress={() => {
          save();
          navigation.goBack();
        }}
      />
    );
  }
  // Two screens lie below the editor, so that a second `goBack` would show: it would end on Home,
  // which draws nothing, and the list would be missing.
  const routes = [{ name: 'Home' }, { name: 'List' }, { name: 'Editor' }];
  await act(async () =>
    render(
      <NavigationContainer initialState={{ routes }}>
        <Stack.Navigator>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="List">{() => 'the list'}</Stack.Screen>
          <Stack.Screen name="Editor" component={Editor} />
        </Stack.Navigator>
      </NavigationContainer>,
    ),
  );
  await act(async () => {
    // Found once, before the first click, so both clicks hit the same element.
    const button = screen.getByLabelText('Save');
    fireEvent.click(button);
    fireEvent.click(button);
  });
  expect(save).toHaveBeenCalledTimes(1);
  expect(screen.getByText('the list')).toBeTruthy();
});
