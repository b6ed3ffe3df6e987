import { saveEverything } from '../restart';
import { show } from './screen';

test('waits with a notification until the service worker is ready, and a restart waits for both', async () => {
  const screen = { showNotification: jest.fn(() => Promise.resolve()) };
  let install: (installed: typeof screen) => void = () => undefined;
  const ready = new Promise<typeof screen>((resolve) => {
    install = resolve;
  });
  Object.assign(globalThis, { Notification: { permission: 'granted' } });
  Object.defineProperty(globalThis, 'navigator', { value: { serviceWorker: { ready } } });

  show({ id: 'lunch', title: 'Kelvo', body: 'Trage dein Mittagessen ein' }, Promise.resolve());
  const restart = jest.fn();
  void saveEverything().then(restart);
  await new Promise(setImmediate);
  expect(screen.showNotification).not.toHaveBeenCalled();
  expect(restart).not.toHaveBeenCalled();
  install(screen);
  await new Promise(setImmediate);
  expect(screen.showNotification).toHaveBeenCalledWith('Kelvo', expect.objectContaining({ tag: 'lunch' }));
  expect(restart).toHaveBeenCalled();
});
