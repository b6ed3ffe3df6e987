import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { LongList } from './LongList';

const ROW = 50;
const foods = (name: string, count: number) => Array.from({ length: count }, (_, index) => `${name} ${index}`);
const draw = jest.fn((item: string) => <Text>{item}</Text>);
const list = (items: string[], headerHeight = 0) => (
  <LongList testID="list" items={items} rowHeight={ROW} headerHeight={headerHeight} renderRow={draw} />
);
const shown = () => screen.queryAllByText(/\d/).map(({ textContent }) => textContent);

test('renders the rows at the scroll position, and returns to the top when it gets other items', () => {
  const { rerender } = render(list(foods('Apfel', 5000)));
  const view = screen.getByTestId('list');
  fireEvent.scroll(view, { target: { scrollTop: 2000 * ROW } });
  expect(shown()).toContain('Apfel 2000');
  expect(shown()).not.toContain('Apfel 0');
  rerender(list(foods('Birne', 3000)));
  expect(view.scrollTop).toBe(0);
  expect(shown().length).toBeGreaterThan(window.innerHeight / ROW);
  expect(shown()).toEqual(foods('Birne', shown().length));
  rerender(list(foods('Kirsche', 2)));
  expect(shown()).toEqual(['Kirsche 0', 'Kirsche 1']);
});

test('renders only few of thousands of rows, even below a header that is higher than the window', () => {
  jest.useFakeTimers();
  const { rerender } = render(list(foods('Apfel', 5000), 2 * window.innerHeight));
  draw.mockClear();
  rerender(list(foods('Birne', 5000), 2 * window.innerHeight));
  act(jest.runAllTimers);
  expect(shown()).toContain('Birne 0');
  expect(draw.mock.calls.length).toBeLessThan(200);
});
