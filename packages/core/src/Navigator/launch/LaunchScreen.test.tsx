import { network } from '@kelvo/platform/network';
import { Storage } from '@kelvo/storage';
import { act, fireEvent, render, screen } from '@testing-library/react';

import { InGerman } from '../../UI/testing/InGerman';
import { LaunchScreen } from './LaunchScreen';

const mockStart = jest.fn<Promise<void>, []>();
jest.mock('./useLaunchScreen', () => ({ useLaunchScreen: () => ({ checkUserState: mockStart }) }));
const mockSetUp = jest.fn(async () => undefined);
jest.mock('./setUpDatabase', () => ({ setUpDatabase: () => mockSetUp() }));

const seconds = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000));

test('retries with growing delays when the server does not answer, and never runs two starts at once', async () => {
  await Storage.initialize(); // must precede the fake timers: disk access takes real time
  jest.useFakeTimers();
  jest.spyOn(network, 'fetchRecent').mockResolvedValue({ isConnected: true });
  mockStart.mockRejectedValue(new Error('The session could not be checked'));
  render(<LaunchScreen />, { wrapper: InGerman });
  const startsAfter = async (pauses: readonly number[]) => {
    const starts: number[] = [];
    for (const pause of pauses) {
      await seconds(pause);
      starts.push(mockStart.mock.calls.length);
    }
    return starts;
  };
  expect(await startsAfter([1, 5, 5, 5, 20])).toEqual([1, 2, 2, 3, 4]);
  const tap = () => fireEvent.click(screen.getByRole('button', { name: 'Erneut versuchen' }));
  tap();
  expect(await startsAfter([0])).toEqual([5]);

  let answer = () => undefined as void;
  mockStart.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  expect(await startsAfter([5])).toEqual([6]);
  tap();
  expect(await startsAfter([600])).toEqual([6]);
  answer();
  expect(await startsAfter([600])).toEqual([6]);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('retries loading the medication units until it succeeds', async () => {
  jest.useFakeTimers();
  jest.spyOn(network, 'fetchRecent').mockResolvedValue({ isConnected: true });
  mockStart.mockResolvedValue();
  mockSetUp.mockClear();
  mockSetUp.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  render(<LaunchScreen />, { wrapper: InGerman });
  await seconds(1);
  expect(mockSetUp).toHaveBeenCalledTimes(1);
  await seconds(600);
  expect(mockSetUp).toHaveBeenCalledTimes(2);
});
