import { network } from '@kelvo/platform/network';
import { act, fireEvent, render } from '@testing-library/react';

import { ServerImage } from './ServerImage';

test('retries a failed picture once, when the device is online again', async () => {
  jest.useFakeTimers();
  let isConnected = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (!isConnected) {
      throw new TypeError('Failed to fetch');
    }
    return new Response();
  });
  network.configure({ probeUrl: 'https://kelvo.example/' });
  render(<ServerImage source="https://pictures.example/soup.jpg" />);
  const pictures = () => document.querySelectorAll('img');
  const loseIt = () => pictures().forEach((picture) => fireEvent.error(picture));
  const minute = () => act(() => jest.advanceTimersByTimeAsync(60_000));

  loseIt();
  await minute();
  expect(pictures()).toHaveLength(0);
  isConnected = true;
  await minute();
  expect(pictures()).toHaveLength(1);
  loseIt();
  await minute();
  expect(pictures()).toHaveLength(0);
});
