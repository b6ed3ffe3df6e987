// Keeps the whole app on the phone, so that it opens without a network. The build fills in the version and the files.
const VERSION = '__VERSION__';
const FILES = [/*__FILES__*/];
const PREFIX = 'kelvo-';
const CACHE = PREFIX + VERSION;
const PAGE = '/index.html';

/** Their names hold a hash of their content: what an earlier version fetched under the same name is the same file. */
const neverChanges = (file) => /\/_expo\/|\.[0-9a-f]{32}\./.test(file);

/** Pages of the server: its help and its website stand under languages. To "auth" the user comes back from his insurer. */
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
 * While the server is being renewed, the next version's page may come among the files of this one. Kept with them, it would look for
 * scripts that nobody has, and stay empty without a network.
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
    // The next try goes on with what has arrived. But on a full phone the journal needs that room.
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
      // In the order of their first download: a later one may still be arriving.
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

// A new version waits until the app says so: never under the hands of somebody who is writing.
self.addEventListener('message', (event) => {
  if (event.data?.type === 'skipWaiting') {
    void self.skipWaiting();
  }
});

// A tap leads back to the open app, or opens it. What the notification means, only the app knows.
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
      // Of several tabs only the one that works with the journal listens.
      apps.forEach((app) => app.postMessage({ type: 'notificationPressed', id }));
      await (apps.find(({ visibilityState }) => visibilityState === 'visible') ?? apps[0]).focus().catch(() => undefined);
    })(),
  );
});
