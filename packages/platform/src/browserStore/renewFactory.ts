/**
 * To save memory a phone ends the process behind WebKit's databases. From then on the page is refused each of them until it is
 * loaded anew, which would cost the user what he is writing. A frame inside the page gets a new process, so the app goes on
 * through the databases of a frame. Answers whether there is another way than the one that failed.
 */
export function renewFactory(failed: IDBFactory): boolean {
  if (indexedDB === failed && globalThis.document?.body) {
    const frame = document.createElement('iframe');
    frame.hidden = true;
    document.body.append(frame);
    const inside = frame.contentWindow as unknown as typeof globalThis;
    // What comes out of the frame must pass for the page’s own.
    for (const kind of ['IDBDatabase', 'IDBTransaction', 'IDBObjectStore', 'IDBIndex', 'IDBCursor', 'IDBRequest'] as const) {
      Object.setPrototypeOf(inside[kind].prototype, globalThis[kind].prototype);
    }
    Object.defineProperty(globalThis, 'indexedDB', { value: inside.indexedDB, configurable: true });
  }
  return indexedDB !== failed;
}
