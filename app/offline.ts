/** Delays the service worker on the first visit, because its downloads would slow down the pictures and fonts of the first page. */
const FIRST_VISIT_MS = 3000;

const keep = () => {
  navigator.serviceWorker.register('/sw.js', { updateViaCache: 'none' }).catch(() => {
    // Private windows reject service workers. The app works without one, but not offline.
  });
};

/** Registers the service worker, which stores the app on the device. Not during development, because the files change all the time. */
export function keepForOffline(): void {
  if (process.env.NODE_ENV !== 'production' || !('serviceWorker' in navigator)) {
    return;
  }
  if (navigator.serviceWorker.controller) {
    keep();
  } else {
    addEventListener('load', () => setTimeout(keep, FIRST_VISIT_MS));
  }
}
