import { appState } from '../appState';
import { pickImage } from './index';

test('a user who closes the chooser gets no picture', async () => {
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'));
  });
  await expect(pickImage({ source: 'library', width: 1200, height: 675, quality: 0.9 })).resolves.toBeNull();
  expect(document.querySelector('input')).toBeNull();
});

test('while a chooser lies above the app, all is kept as if it were left: the phone may end it there', async () => {
  jest.useFakeTimers();
  const states: string[] = [];
  appState.onChange((state) => states.push(state));
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(() => undefined);
  void pickImage({ source: 'camera', width: 1200, height: 675, quality: 0.9 });
  expect(states).toEqual(['inactive']);
  // An older iPhone doesn't tell that it was closed. The next touch does, unless it was the second of a double tap.
  window.dispatchEvent(new Event('pointerdown'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(states).toEqual(['inactive']);
  window.dispatchEvent(new Event('pointerdown'));
  await jest.advanceTimersByTimeAsync(0);
  expect(states).toEqual(['inactive', 'active']);
  jest.useRealTimers();
});
