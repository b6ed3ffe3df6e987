import { fireEvent, render, screen } from '@testing-library/react';

import { DeleteModal, InformationModal } from '.';
import { InGerman } from '../testing/InGerman';

const escape = () => {
  fireEvent.keyUp(document.activeElement ?? document.body, { key: 'Escape' });
};

// Must be the first test: the modals that other tests have closed block taps for a moment.
test('DeleteModal blocks no taps when it unmounts while it is closed', () => {
  const { unmount } = render(<DeleteModal isVisible={false} onDismiss={jest.fn()} onDelete={jest.fn()} />, { wrapper: InGerman });
  unmount();
  expect(screen.queryByTestId('tap_pause')).toBeNull();
});

test('DeleteModal calls `onDelete` only after the second question, and returns to the first one when it is dismissed', () => {
  const [dismiss, remove] = [jest.fn(), jest.fn()];
  render(<DeleteModal isVisible onDismiss={dismiss} onDelete={remove} />, { wrapper: InGerman });
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  expect(remove).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Zurück'));
  expect(dismiss).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  fireEvent.click(screen.getByTestId('backdrop'));
  expect(dismiss).toHaveBeenCalledTimes(1);
  fireEvent.click(screen.getByText('Verstanden & löschen'));
  fireEvent.click(screen.getByText('Löschen'));
  expect(remove).toHaveBeenCalledTimes(1);
});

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
  fireEvent.click(screen.getByText('Gut'));
  expect(press).toHaveBeenCalledTimes(1);
});
