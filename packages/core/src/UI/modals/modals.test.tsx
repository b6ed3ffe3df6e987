/*
 * Tests the modals through what a user can do: tap buttons and the backdrop, and press Escape as
 * the back key. The dialogs render with German texts, so the queries look for German labels. The
 * last test puts a `FullScreen` inside a real stack navigator to check that an open layer keeps
 * working while another screen covers the one that opened it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { DeleteModal, FullScreen, InformationModal } from '.';
import { navigate, navigationRef } from '../../Routes';
import { Button } from '../buttons';
import { useBackKey } from '../layouts';
import { InGerman } from '../testing/InGerman';

/**
 * Sends the key to the focused element, as a browser does, or to the body if nothing has the
 * focus. The event bubbles up from there.
 */
const escape = () => {
  fireEvent.keyUp(document.activeElement ?? document.body, { key: 'Escape' });
};

// Must be the first test: the modals that other tests have closed block taps for a moment.
test('DeleteModal blocks no taps when it unmounts while it is closed', () => {
  const { unmount } = render(<DeleteModal isVisible={false} onDismiss={jest.fn()} onDelete={jest.fn()} />, { wrapper: InGerman });
  unmount();
  // The element with this test ID stands for the pause in which taps are blocked. A modal that was
  // never open must not start one.
  expect(screen.queryByTestId('tap_pause')).toBeNull();
});

test('DeleteModal calls `onDelete` only after the second question, and returns to the first one when it is dismissed', () => {
  const [dismiss, remove] = [jest.fn(), jest.fn()];
  render(<DeleteModal isVisible onDismiss={dismiss} onDelete={remove} />, { wrapper: InGerman });
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  // The first confirmation only leads to the second question.
  expect(remove).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Zurück'));
  expect(dismiss).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  fireEvent.click(screen.getByTestId('backdrop'));
  // The call comes from the backdrop, as "Zurück" made none. The mock leaves `isVisible` true, so
  // the next click also proves that the first question is back.
  expect(dismiss).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  fireEvent.click(screen.getByText('Löschen'));
  expect(remove).toHaveBeenCalledTimes(1);
});

// The last column is the expected number of calls: one for the backdrop plus one for Escape, or 0
// without a handler.
test.each([
  ['with `onDismiss`, the backdrop and the back key call it', jest.fn(), 2],
  ['without `onDismiss`, only the buttons respond', undefined, 0],
])('InformationModal: %s', (_, onDismiss, times) => {
  const press = jest.fn();
  render(<InformationModal isOpen title="Fertig" onDismiss={onDismiss} buttons={[{ text: 'Gut', onPress: press }]} />, {
    wrapper: InGerman,
  });
  fireEvent.click(screen.getByTestId('backdrop'));
  escape();
  expect(onDismiss?.mock.calls.length ?? 0).toBe(times);
  // `isOpen` never changes in this test, so the button must still respond after both attempts to
  // dismiss.
  fireEvent.click(screen.getByText('Gut'));
  expect(press).toHaveBeenCalledTimes(1);
});

const Stack = createStackNavigator();

test('the buttons and the back key still work in a layer after another screen has opened', async () => {
  const ask = jest.fn(() => true);
  // One button plays two roles: the first press marks the content as changed and passes `true` to
  // `useBackKey`, the second closes the page.
  function Ingredients({ close }: { close: () => void }) {
    const [isChanged, setChanged] = useState(false);
    useBackKey(ask, isChanged);
    return <Button accessibilityLabel={isChanged ? 'Sichern' : 'Apfel'} onPress={isChanged ? close : () => setChanged(true)} />;
  }
  function Meal() {
    const [isOpen, setOpen] = useState(true);
    const close = () => setOpen(false);
    return (
      <FullScreen isVisible={isOpen} dismiss={close} label="Zutaten">
        <Ingredients close={close} />
      </FullScreen>
    );
  }
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Meal" component={Meal} />
        <Stack.Screen name="Chat">{() => 'the chat'}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Opens the other screen before any press, so all the steps below happen while "Meal" is
  // covered. The async `act` lets the navigation settle first.
  await act(async () => navigate('Chat'));
  fireEvent.click(screen.getByLabelText('Apfel'));
  fireEvent.keyUp(window, { key: 'Escape' });
  expect(ask).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByLabelText('Sichern'));
  // Closing the layer must reveal the screen opened in the meantime, not bring back "Meal".
  expect(screen.queryByLabelText('Zutaten')).toBeNull();
  expect(screen.getByText('the chat')).toBeTruthy();
});
