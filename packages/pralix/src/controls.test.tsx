import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { Accordion, AnimatedProgressBar, BottomActionSheet, ThermoScore, TouchableBreath } from '.';
import { type BottomActionSheetHandle } from './BottomActionSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => {
  act(() => {
    jest.advanceTimersByTime(ms);
  });
};

test('calls each handler of a card once per tap, and none while the card is disabled', () => {
  const calls: string[] = [];
  const handlers = Object.fromEntries(['onPressIn', 'onPress', 'onPressOut'].map((name) => [name, () => calls.push(name)]));
  const { rerender } = render(<TouchableBreath testID="card" {...handlers} />);
  const tap = () => {
    const card = screen.getByTestId('card');
    fireEvent.mouseDown(card);
    fireEvent.mouseUp(card);
    fireEvent.click(card);
    pass(600);
  };
  tap();
  expect(calls.toSorted()).toEqual(['onPress', 'onPressIn', 'onPressOut']);
  rerender(<TouchableBreath testID="card" disabled {...handlers} />);
  tap();
  expect(calls).toHaveLength(3);
});

test.each([
  [false, ['false', 'true', 'false']],
  [true, ['true', 'true', 'false']],
])('closes the other rows when a row is opened, unless disableAutoClose is set (here: %s)', (disableAutoClose, expected) => {
  const told: string[] = [];
  const list = ['one', 'two', 'three'].map((name) => ({
    name,
    description: `about ${name}`,
    onOpen: () => told.push(`${name} opened`),
    onClose: () => told.push(`${name} closed`),
  }));
  render(<Accordion list={list} disableAutoClose={disableAutoClose} />);
  const states = () => screen.getAllByRole('button').map((row) => row.getAttribute('aria-expanded'));
  fireEvent.click(screen.getByText('one'));
  fireEvent.click(screen.getByText('two'));
  expect(states()).toEqual(expected);
  fireEvent.click(screen.getByText('two'));
  expect(told).toEqual(['one opened', 'two opened', 'two closed']);
});

test('reports a choice in the bottom sheet and closes it, while Cancel and Escape only close it', () => {
  const [chosen, closed] = [jest.fn(), jest.fn()];
  const sheet = createRef<BottomActionSheetHandle>();
  const android = { closeOnPressBack: true, closeOnButtonPress: true, onClose: closed };
  render(<BottomActionSheet ref={sheet} options={['Cancel', 'Photo']} cancelButtonIndex={0} onPressWithIndex={chosen} android={android} />);
  const ways = [
    () => fireEvent.click(screen.getByText('Photo')),
    () => fireEvent.click(screen.getByText('Cancel')),
    () => fireEvent.keyUp(document, { key: 'Escape' }),
  ];
  ways.forEach((close, index) => {
    act(() => {
      sheet.current?.openSheet();
    });
    pass(400);
    expect(screen.getByRole('menu').style.height).toBe('180px');
    close();
    pass(400);
    expect(screen.queryByText('Photo')).toBeNull();
    expect(closed).toHaveBeenCalledTimes(index + 1);
  });
  expect(chosen.mock.calls).toEqual([[1]]);
});

test('shows the value of the progress bar, also when it returns to 0', () => {
  const width = () => (screen.getByRole('progressbar').lastChild as HTMLElement).style.width;
  const { rerender } = render(<AnimatedProgressBar accessibilityLabel="Fortschritt" percentage={40} />);
  expect(width()).toBe('40%');
  rerender(<AnimatedProgressBar accessibilityLabel="Fortschritt" percentage={0} />);
  expect(width()).toBe('0%');
});

test.each([
  [40, ['30%', '20%']],
  [0, ['60%']],
])('draws the bars of the score column for a second value of %i', (secondPercentage, heights) => {
  const { container } = render(<ThermoScore middleCount={4} firstPercentage={60} secondPercentage={secondPercentage} />);
  const bars = [...container.querySelectorAll<HTMLElement>('[style*="height"]')].map(({ style }) => style.height);
  expect(bars).toEqual(heights);
});
