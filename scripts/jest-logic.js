require('fake-indexeddb/auto');

// Newer versions of Node.js have the name without a store behind it, and warn whoever asks. Older ones have neither.
delete globalThis.localStorage;
