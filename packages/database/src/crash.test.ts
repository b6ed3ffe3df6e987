/*
 * Tests that the local database recovers from a crash at any write transaction. The patched
 * `transaction` method counts `life` down and throws once it is used up. `start` sets that budget
 * and loads the modules afresh, so one app start hands over to the next through the disk.
 * `killEverywhere` repeats preparation, crash and checks with a growing budget, each round on an
 * empty disk.
 */
import { IDBFactory } from 'fake-indexeddb';

jest.setTimeout(120_000);

type App = typeof import('./localDatabase') &
  typeof import('./encryption') & {
    files: (typeof import('@kelvo/platform/files'))['files'];
    openObjectDatabase: (typeof import('@kelvo/platform/objectDatabase'))['openObjectDatabase'];
  };

/** The number of write transactions that the simulated app may still start before it crashes. */
let life = Infinity;
/**
 * Taken before the patch below, which still needs the real method for every transaction it lets
 * through.
 */
const begin = Reflect.get(IDBDatabase.prototype, 'transaction') as (this: IDBDatabase, ...settings: unknown[]) => IDBTransaction;
Reflect.set(IDBDatabase.prototype, 'transaction', function (this: IDBDatabase, ...settings: unknown[]) {
  life -= settings[1] === 'readwrite' ? 1 : 0;
  // Reads cost nothing, but they fail too once `life` is negative, so error handling can't go on
  // using the disk after the crash. With a budget of 2, the third write transaction brings `life`
  // to -1.
  if (life < 0) {
    throw new Error('The app is dead');
  }
  return begin.apply(this, settings);
});

/** Simulates an app start with empty memory and the current disk content. Returns false if the app crashed. */
async function start(run: (app: App) => Promise<unknown>, changes = Infinity): Promise<boolean> {
  life = changes;
  await jest.isolateModulesAsync(async () => {
    const [database, encryption, { files }, { openObjectDatabase }] = await Promise.all([
      import('./localDatabase'),
      import('./encryption'),
      import('@kelvo/platform/files'),
      import('@kelvo/platform/objectDatabase'),
    ]);
    const work = run({ ...database, ...encryption, files, openObjectDatabase });
    // With a finite budget a rejection is expected, so it is dropped and `life` tells the outcome.
    // Without one, the error must reach the test, or failed checks would go unnoticed.
    await (changes === Infinity ? work : work.catch(() => undefined));
  });
  // Exactly 0 still counts as alive: three writes with a budget of 3 all succeeded.
  const isAlive = life >= 0;
  life = Infinity;
  return isAlive;
}

const open = async ({ initializeEncryption, openLocalDatabase }: App) => {
  await initializeEncryption();
  await openLocalDatabase();
};
const saveNote = ({ localDatabase }: App) => {
  localDatabase.write(() => localDatabase.create('TrackingData', { realmIdString: 'a', trackingType: 'notes', text: 'Bauchweh-Test' }));
  return localDatabase.flush();
};
const notes = ({ localDatabase }: App) => localDatabase.objects('TrackingData').map(({ text }) => text);

type Run = (app: App) => Promise<unknown>;

/** Crashes the app after 0, 1, 2 … write transactions, until it survives. After each run, every check gets an app start of its own. */
async function killEverywhere(prepare: Run, run: Run, ...checks: Run[]) {
  let changes = 0;
  for (let isAlive = false; !isAlive; changes++) {
    globalThis.indexedDB = new IDBFactory();
    await start(prepare);
    isAlive = await start(run, changes);
    for (const check of checks) {
      await start(check);
    }
  }
  // Surviving with a budget of n leaves `changes` at n + 1, so budgets 0, 1 and 2 must all have
  // crashed. A run that hardly writes would otherwise pass without testing much.
  expect(changes).toBeGreaterThan(3);
}

test('saves and reads a note after the first start has crashed at any point', async () => {
  await killEverywhere(
    () => Promise.resolve(),
    open,
    async (app) => {
      await open(app);
      await saveNote(app);
    },
    async (app) => {
      await open(app);
      expect(notes(app)).toEqual(['Bauchweh-Test']);
    },
  );
});

test('keeps all data and leaves no readable file when the encryption of an old database crashes at any point', async () => {
  const schema = [{ name: 'TrackingData', primaryKey: 'realmIdString', properties: { realmIdString: 'text', text: 'text?' } }] as const;
  await killEverywhere(
    async ({ openObjectDatabase, REALM_PATH }) => {
      for (const path of [REALM_PATH, `${REALM_PATH}.backup.2020-01-01T00-00-00-000Z`]) {
        // No key is given, so the database and its backup are written unencrypted.
        const old = await openObjectDatabase({ path, schema, schemaVersion: 113 });
        old.write(() => old.create('TrackingData', { realmIdString: 'a', text: 'Bauchweh-Test' }));
        await old.close();
      }
    },
    open,
    async (app) => {
      await open(app);
      expect(notes(app)).toEqual(['Bauchweh-Test']);
      const found = (await app.files.list('/documents')).filter(({ path }) => path !== app.REALM_PATH);
      for (const { path } of found) {
        // A file that is still unencrypted would open here without a key.
        await expect(app.openObjectDatabase({ path })).rejects.toMatchObject({ problem: 'wrong-key' });
      }
    },
  );
});

test('keeps the old file when starting with a new database crashes at any point, and succeeds on the next try', async () => {
  await killEverywhere(
    async (app) => {
      await open(app);
      await saveNote(app);
      const { credentials } = await import('@kelvo/platform/credentials');
      // This is not the base64 text of 64 bytes, so reading the key at the next start fails with a
      // `DatabaseKeyError`.
      await credentials.set('realmEncryptionKey', 'realm', 'spoilt');
    },
    async (app) => {
      await app.setDatabaseAside();
      await open(app);
    },
    async (app) => {
      // After an early crash the old file may still be in place and not open, so the user's second
      // try is repeated here. After a late one, `open` works at once.
      await open(app).catch(async () => {
        await app.setDatabaseAside();
        await open(app);
      });
      expect(notes(app)).toEqual([]);
      expect((await app.files.list('/documents')).filter(({ name }) => name.startsWith('kelvo.realm.aside.'))).toHaveLength(1);
    },
  );
});
