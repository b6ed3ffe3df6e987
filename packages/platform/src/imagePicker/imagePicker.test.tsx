import { appState } from '../appState';
import { pickImage } from './index';

test('resolves with null when the user closes the file chooser', async () => {
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'));
  });
  await expect(pickImage({ source: 'library', width: 1200, height: 675, quality: 0.9 })).resolves.toBeNull();
  expect(document.querySelector('input')).toBeNull();
});

test('reports the app as inactive while a file chooser covers it, and as active at the next touch', async () => {
  jest.useFakeTimers();
  const states: string[] = [];
  appState.onChange((state) => states.push(state));
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(() => undefined);
  void pickImage({ source: 'camera', width: 1200, height: 675, quality: 0.9 });
  expect(states).toEqual(['inactive']);
  // An older iPhone sends no event when the chooser is closed. The next touch shows it, unless it is the second of a double tap.
  window.dispatchEvent(new Event('pointerdown'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(states).toEqual(['inactive']);
  window.dispatchEvent(new Event('pointerdown'));
  await jest.advanceTimersByTimeAsync(0);
  expect(states).toEqual(['inactive', 'active']);
  jest.useRealTimers();
});
