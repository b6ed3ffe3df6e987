/** What the first page still fetches when its scripts are there, such as pictures and letters, would wait for what is kept. */
const FIRST_VISIT_MS = 3000;

const keep = () => {
  navigator.serviceWorker.register('/sw.js', { updateViaCache: 'none' }).catch(() => {
    // Private windows refuse it. The app works without, only not offline.
  });
};

/** Keeps the app on the phone. The development server has nothing to keep: its files change under one's hands. */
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
