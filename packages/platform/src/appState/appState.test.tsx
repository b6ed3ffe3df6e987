import { appState, beforeSuspend } from './index';

test('saves everything when the app goes to the background, including last-moment changes, even when one save throws', () => {
  let text = 'typed';
  const saved: string[] = [];
  const reported: unknown[] = [];
  window.addEventListener('error', (event) => {
    reported.push(event.error);
    event.preventDefault();
  });
  const failure = new Error('disk full');
  beforeSuspend(() => {
    throw failure;
  });
  beforeSuspend(() => saved.push(text));
  appState.onChange((state) => {
    text = `typed, ${state}`;
  });

  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(appState.current()).toBe('background');
  expect(saved).toEqual(['typed, background']);
  expect(reported).toEqual([failure]);

  window.dispatchEvent(new Event('pagehide'));
  expect(saved).toHaveLength(2);
});
