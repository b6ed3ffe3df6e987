require('fake-indexeddb/auto');

// Newer versions of Node.js define `localStorage` without a working store, and warn when it is accessed. Older versions lack it.
delete globalThis.localStorage;
