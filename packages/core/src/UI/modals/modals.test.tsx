import { fireEvent, render, screen } from '@testing-library/react';

import { DeleteModal, InformationModal } from '.';
import { InGerman } from '../testing/InGerman';

const escape = () => {
  fireEvent.keyUp(document.activeElement ?? document.body, { key: 'Escape' });
};

// Stands first: what other tests have closed refuses taps for a moment longer.
test('a page with a closed dialog refuses no taps when it is left', () => {
  const { unmount } = render(<DeleteModal isVisible={false} onDismiss={jest.fn()} onDelete={jest.fn()} />, { wrapper: InGerman });
  unmount();
  expect(screen.queryByTestId('tap_pause')).toBeNull();
});

test('an account is deleted only after the second question, and a dismissed one starts over', () => {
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
  ['with a way out, the backdrop and the back key take it', jest.fn(), 2],
  ['without one, only the buttons close it', undefined, 0],
])('an information: %s', (_, onDismiss, times) => {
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
