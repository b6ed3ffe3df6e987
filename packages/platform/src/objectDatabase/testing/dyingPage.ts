type Begin = (this: IDBDatabase, ...settings: Parameters<IDBDatabase['transaction']>) => IDBTransaction;

interface Page {
  openObjectDatabase: (typeof import('..'))['openObjectDatabase'];
  files: (typeof import('../../files'))['files'];
  /** Runs the handlers for a closing page. After that, the page can't change the disk any more. */
  close(): void;
}

/** How many changes of the disk each connection may still make. */
const lives = new WeakMap<IDBDatabase, { left: number }>();
let next = { left: Infinity };

const begin = Reflect.get(IDBDatabase.prototype, 'transaction') as Begin;
IDBDatabase.prototype.transaction = function transaction(this: IDBDatabase, ...settings) {
  const life = lives.get(this) ?? next;
  lives.set(this, life);
  life.left -= settings[1] === 'readwrite' ? 1 : 0;
  if (life.left < 0) {
    throw new Error('The page is gone');
  }
  return begin.apply(this, settings);
};

/**
 * Runs `work` in a simulated page that dies after the given number of changes to the disk. From then on it can't access the disk. Resolves
 * with whether the page has died or `work` has ended before.
 */
export async function dyingPage(changes: number, work: (page: Page) => Promise<unknown>): Promise<'died' | 'ended'> {
  const life = { left: changes };
  const window = new EventTarget();
  const close = () => {
    window.dispatchEvent(new Event('pagehide'));
    life.left = -1;
  };
  let page: Page | undefined;
  Object.assign(globalThis, { window });
  await jest.isolateModulesAsync(async () => {
    const [{ openObjectDatabase }, { files }] = await Promise.all([import('..'), import('../../files')]);
    page = { openObjectDatabase, files, close };
    next = life;
    await files.exists('/a');
    next = { left: Infinity };
  });
  Reflect.deleteProperty(globalThis, 'window');
  try {
    await (page && work(page));
  } catch (error) {
    if (life.left >= 0) {
      throw error;
    }
  }
  return life.left < 0 ? 'died' : 'ended';
}
