// The service worker. It stores the whole app on the device, so that the app opens offline. scripts/build.mjs fills in the version and
// the files.
const VERSION = '__VERSION__';
const FILES = [/*__FILES__*/];
const PREFIX = 'kelvo-';
const CACHE = PREFIX + VERSION;
const PAGE = '/index.html';

/** Whether the file's name contains a hash of its content. Then, a file that an earlier version has stored can be reused. */
const neverChanges = (file) => /\/_expo\/|\.[0-9a-f]{32}\./.test(file);

/**
 * Pages of the server, which the app must not replace. The help and the website are under the language codes; "auth" is where users
 * return from their health insurer.
 */
const OWN_PAGES = /^\/(api|inbox|support|analytics|help|de|en|en-GB|auth|connect)(\/|$)/;

async function keep(cache, file) {
  const kept = neverChanges(file) && (await caches.match(file));
  const answer = kept || (await fetch(file, { cache: 'no-cache' }));
  if (!answer.ok) {
    throw new Error(`${file}: ${answer.status}`);
  }
  await cache.put(file, answer);
}

/**
 * Stores the page, and rejects if it belongs to another version: during an update, the server may already send the next version's page.
 * That page would stay empty offline, because its scripts are not stored.
 */
async function keepPage(cache) {
  await keep(cache, PAGE);
  const page = await (await cache.match(PAGE)).text();
  const missing = page.match(/\/_expo\/[^"]+/g).find((file) => !FILES.includes(file));
  if (missing) {
    throw new Error(`${PAGE} belongs to another version: ${missing}`);
  }
}

async function install() {
  const cache = await caches.open(CACHE);
  try {
    await Promise.all(FILES.filter((file) => file !== PAGE).map((file) => keep(cache, file)));
    await keepPage(cache);
  } catch (error) {
    // The next attempt continues with the files that are already stored. If the device is full, they are deleted, because the journal
    // needs the space.
    if (error.name === 'QuotaExceededError') {
      await caches.delete(CACHE);
    }
    throw error;
  }
}

self.addEventListener('install', (event) => event.waitUntil(install()));

self.addEventListener('activate', (event) => {
  event.waitUntil(
    (async () => {
      const versions = (await caches.keys()).filter((name) => name.startsWith(PREFIX));
      // The names are in the order in which the caches were created. Newer ones are kept, because their files may still be loading.
      await Promise.all(versions.slice(0, versions.indexOf(CACHE)).map((name) => caches.delete(name)));
      await self.clients.claim();
    })(),
  );
});

self.addEventListener('fetch', (event) => {
  const { method, mode, url } = event.request;
  const { origin, pathname } = new URL(url);
  if (method !== 'GET' || origin !== location.origin) {
    return;
  }
  const isPage = mode === 'navigate' && !OWN_PAGES.test(pathname);
  const file = isPage ? PAGE : pathname;
  if (FILES.includes(file)) {
    event.respondWith(caches.match(file, { cacheName: CACHE }).then((kept) => kept || fetch(event.request)));
  }
});

// A new version waits until the app activates it, so that the app is never replaced while the user is writing.
self.addEventListener('message', (event) => {
  if (event.data?.type === 'skipWaiting') {
    void self.skipWaiting();
  }
});

// A tap on a notification shows the open app, or opens it. Only the app knows what the notification means.
self.addEventListener('notificationclick', (event) => {
  const { tag: id } = event.notification;
  event.notification.close();
  event.waitUntil(
    (async () => {
      const windows = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
      const apps = windows.filter(({ url }) => !OWN_PAGES.test(new URL(url).pathname));
      if (apps.length === 0) {
        await self.clients.openWindow(`/?notification=${encodeURIComponent(id)}`);
        return;
      }
      // Sent to all tabs, but only the tab that uses the database reacts.
      apps.forEach((app) => app.postMessage({ type: 'notificationPressed', id }));
      await (apps.find(({ visibilityState }) => visibilityState === 'visible') ?? apps[0]).focus().catch(() => undefined);
    })(),
  );
});
