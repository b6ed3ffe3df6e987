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
  ['asks to be hidden after its time', 4000, 1],
  ['stays without end', Infinity, 0],
])('a snackbar %s', (_, duration, asked) => {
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

test('hidden before its time, it asks for nothing', () => {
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
