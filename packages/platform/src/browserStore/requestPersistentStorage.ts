/**
 * Asks the browser to keep the app's data, which it may otherwise delete, for instance when the device gets full. Browsers often refuse
 * this to a page but grant it to an installed app, and some ask the user. So the app asks only on its first start and, once installed, on
 * each start.
 */
export async function requestPersistentStorage(): Promise<void> {
  await globalThis.navigator?.storage?.persist?.().catch(() => false);
}

export async function requestPersistentStorageIfInstalled(): Promise<void> {
  if (globalThis.matchMedia?.('(display-mode: standalone)').matches) {
    await requestPersistentStorage();
  }
}
