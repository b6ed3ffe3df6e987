import { act, fireEvent, render, screen } from '@testing-library/react';

import { Wheel } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a wheel turns back from a row that is not taken', () => {
  const chosen = jest.fn();
  render(<Wheel label="Portionen" labels={['1', '2', '3', '4']} selected={1} onSelect={chosen} />);
  const wheel = screen.getByLabelText('Portionen');
  expect(wheel.scrollTop).toBe(40);
  wheel.scrollTop = 120;
  fireEvent.scroll(wheel);
  expect(chosen.mock.calls).toEqual([[3]]);
  act(() => jest.runAllTimers());
  expect(wheel.scrollTop).toBe(40);
  expect(chosen).toHaveBeenCalledTimes(1);
});

test('a screen reader on a phone turns the wheel by the keys to the right and left', () => {
  const chosen = jest.fn();
  render(<Wheel label="Stunde" labels={['7', '8', '9']} selected={1} onSelect={chosen} />);
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowRight' });
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowLeft' });
  expect(chosen.mock.calls).toEqual([[2], [0]]);
});
