import { openObjectDatabase } from '.';
import { documents, files } from '../files';
import { contentOf, key } from './testing/content';
import { dyingPage } from './testing/dyingPage';
import { journalSchema } from './testing/journal';
import { type DatabaseConfiguration, type ObjectDatabase } from './types';

jest.setTimeout(60_000);

const path = `${documents}/data`;
const configuration = { path, encryptionKey: key(1), schema: journalSchema };

const steps: ((database: ObjectDatabase) => unknown)[] = [
  (database) => database.create('Entry', { id: 'a', meals: [{ id: 1 }, { id: 2 }] }),
  (database) => database.create('Entry', { id: 'b', tags: ['x'], meals: [{ id: 1, name: 'soup' }] }),
  (database) => database.delete(database.objects('Meal').filtered('id == 2')),
  (database) => database.create('Entry', { id: 'a', value: 1 }, 'all'),
  (database) => database.delete(database.objects('Entry').filtered('id == $0', 'b')),
  (database) => database.create('Entry', { id: 'b' }),
];

test('a page that dies at any moment loses no flushed transaction and leaves no incomplete one', async () => {
  let changes = 0;
  for (let fate = 'died'; fate === 'died'; changes++) {
    await files.clearAll();
    const states = [JSON.stringify(journalSchema.map(({ name }) => [name, []]))];
    let safe = 0;
    fate = await dyingPage(changes, async (page) => {
      const database = await page.openObjectDatabase(configuration);
      const write = (step: (typeof steps)[number]) => {
        database.write(() => step(database));
        states.push(contentOf(database));
      };
      const flush = async () => {
        await database.flush();
        safe = states.length - 1;
        return (await page.files.stat(path)).size;
      };
      for (const [index, step] of steps.entries()) {
        write(step);
        if (index % 3 === 1) {
          await flush();
        }
      }
      // The file grows until it is rewritten. That takes a while, and the page keeps writing in the meantime.
      let size = await flush();
      for (let before = 0; size > before;) {
        before = size;
        write(() => database.create('Entry', { id: 'a', kind: `${states.length} ${'long '.repeat(5000)}` }, 'all'));
        size = await flush();
      }
    });
    const database = await openObjectDatabase(configuration);
    const found = states.indexOf(contentOf(database));
    expect({ changes, isSafe: found >= safe, damagedFile: database.damagedFile }).toEqual({ changes, isSafe: true, damagedFile: null });
    expect(await files.list(documents)).toHaveLength(1);
    await database.close();
  }
  expect(changes).toBeGreaterThan(15);
});

test('a page that closes hands all changes to the browser before it ends', async () => {
  await files.clearAll();
  await dyingPage(Infinity, async (page) => {
    const database = await page.openObjectDatabase(configuration);
    database.write(() => database.create('Answer', { text: 'first' }));
    await page.files.exists(path);
    database.write(() => database.create('Answer', { text: 'while that is written' }));
    page.close();
  });
  const database = await openObjectDatabase(configuration);
  expect(database.objects('Answer').map(({ text }) => text)).toEqual(['first', 'while that is written']);
});

test('a page that dies during an upgrade leaves the old file or the new one', async () => {
  const upgrade: DatabaseConfiguration = {
    ...configuration,
    schemaVersion: 1,
    onMigration: (_, now) => now.objects<{ rank: number }>('Answer').forEach((answer) => (answer.rank += 1)),
  };
  let changes = 0;
  for (let fate = 'died'; fate === 'died'; changes++) {
    await files.clearAll();
    const old = await openObjectDatabase(configuration);
    old.write(() => old.create('Answer', { rank: 1 }));
    await old.close();
    fate = await dyingPage(changes, async (page) => (await page.openObjectDatabase(upgrade)).close());
    const database = await openObjectDatabase(upgrade);
    expect([changes, ...database.objects('Answer').map(({ rank }) => rank)]).toEqual([changes, 2]);
    await database.close();
  }
  expect(changes).toBeGreaterThan(3);
});
