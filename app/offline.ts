/** Keeps the app on the phone. The development server has nothing to keep: its files change under one's hands. */
export function keepForOffline(): void {
  if (process.env.NODE_ENV !== 'production' || !('serviceWorker' in navigator)) {
    return;
  }
  navigator.serviceWorker.register('/sw.js', { updateViaCache: 'none' }).catch(() => {
    // Private windows refuse it. The app works without, only not offline.
  });
}
