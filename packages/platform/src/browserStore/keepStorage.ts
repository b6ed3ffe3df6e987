/**
 * A browser may clear away what it was not asked to keep, for instance when the device gets full. It often refuses a page what
 * it grants an installed app, and it may ask the user in turn: so it is asked on the first start and by the installed app.
 */
export async function keepStorage(): Promise<void> {
  await globalThis.navigator?.storage?.persist?.().catch(() => false);
}

export async function keepStorageOfInstalledApp(): Promise<void> {
  if (globalThis.matchMedia?.('(display-mode: standalone)').matches) {
    await keepStorage();
  }
}
