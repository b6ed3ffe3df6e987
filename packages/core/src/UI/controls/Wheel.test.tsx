import { act, fireEvent, render, screen } from '@testing-library/react';

import { Wheel } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('scrolls back to the selected row when the parent does not accept the new one', () => {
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

test('the right and left arrow keys, which phone screen readers send, select the next and previous row', () => {
  const chosen = jest.fn();
  render(<Wheel label="Stunde" labels={['7', '8', '9']} selected={1} onSelect={chosen} />);
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowRight' });
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowLeft' });
  expect(chosen.mock.calls).toEqual([[2], [0]]);
});
