/**
 * Keeps the phone from locking itself until the returned function is called. The browser also ends this when the user leaves the app, so
 * call it again when they return. Some phones refuse, for example to save a low battery.
 */
export function keepScreenOn(): () => void {
  const lock = navigator.wakeLock?.request('screen').catch(() => undefined);
  return () => void lock?.then((held) => held?.release()).catch(() => undefined);
}
