/** `instanceof` must accept the iframe's objects and errors of these classes as the page's own. */
const kinds = ['IDBDatabase', 'IDBTransaction', 'IDBObjectStore', 'IDBIndex', 'IDBCursor', 'IDBRequest', 'DOMException'] as const;

/**
 * To save memory, a phone may end the process behind WebKit's databases. The page then can't open any of them until it is reloaded, and a
 * reload would cost the user what they are writing. An iframe gets a new process, so the app continues with the `indexedDB` of an iframe.
 * Returns whether there is now another `indexedDB` than the one that failed.
 */
export function renewFactory(failed: IDBFactory): boolean {
  if (indexedDB === failed && globalThis.document?.body) {
    const frame = document.createElement('iframe');
    frame.hidden = true;
    document.body.append(frame);
    const inside = frame.contentWindow as unknown as typeof globalThis;
    for (const kind of kinds) {
      Object.setPrototypeOf(inside[kind].prototype, globalThis[kind].prototype);
    }
    Object.defineProperty(globalThis, 'indexedDB', { value: inside.indexedDB, configurable: true });
  }
  return indexedDB !== failed;
}
