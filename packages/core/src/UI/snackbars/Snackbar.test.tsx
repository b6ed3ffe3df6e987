import { act, render, screen } from '@testing-library/react';

import { Snackbar } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => {
  act(() => {
    jest.advanceTimersByTime(ms);
  });
};

test.each([
  ['calls `onDismiss` after its duration', 4000, 1],
  ['does not call `onDismiss` with an infinite duration', Infinity, 0],
])('Snackbar %s', (_, duration, asked) => {
  const dismiss = jest.fn();
  render(
    <Snackbar isVisible duration={duration} onDismiss={dismiss}>
      Gespeichert
    </Snackbar>,
  );
  pass(3999);
  expect(dismiss).not.toHaveBeenCalled();
  pass(1000);
  expect(dismiss).toHaveBeenCalledTimes(asked);
});

test('does not call `onDismiss` when it is hidden before its time', () => {
  const dismiss = jest.fn();
  const draw = (isVisible: boolean) => (
    <Snackbar isVisible={isVisible} onDismiss={dismiss}>
      Gespeichert
    </Snackbar>
  );
  const { rerender } = render(draw(true));
  pass(2000);
  rerender(draw(false));
  pass(5000);
  expect(screen.queryByText('Gespeichert')).toBeNull();
  expect(dismiss).not.toHaveBeenCalled();
});
