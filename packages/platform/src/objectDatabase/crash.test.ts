import { openObjectDatabase } from '.';
import { documents, files } from '../files';
import { contentOf, key } from './testing/content';
import { dyingPage } from './testing/dyingPage';
import { journalSchema } from './testing/journal';
import { type ObjectDatabase } from './types';

const path = `${documents}/data`;
const configuration = { path, encryptionKey: key(1), schema: journalSchema };

/** Enough that the file is written anew while the work goes on. */
const long = 'long '.repeat(14_000);

const steps: ((database: ObjectDatabase) => unknown)[] = [
  (database) => database.create('Entry', { id: 'a', meals: [{ id: 1 }, { id: 2 }] }),
  (database) => database.create('Entry', { id: 'b', tags: ['x'], meals: [{ id: 1, name: 'soup' }] }),
  (database) => database.delete(database.objects('Meal').filtered('id == 2')),
  (database) => database.create('Answer', { text: long }),
  (database) => database.create('Entry', { id: 'a', value: 1, kind: long }, 'all'),
  (database) => database.create('Entry', { id: 'a', kind: `${long}!` }, 'all'),
  (database) => database.delete(database.objects('Entry').filtered('id == $0', 'b')),
  (database) => database.create('Entry', { id: 'b' }),
  (database) => database.create('Entry', { id: 'a', kind: undefined }, 'all'),
  (database) => database.create('Answer', { text: 'end' }),
];

test('a page that dies at any moment leaves the transactions up to some point', async () => {
  let changes = 0;
  let fate = 'died';
  for (; fate === 'died'; changes++) {
    await files.clearAll();
    const states = [JSON.stringify(journalSchema.map(({ name }) => [name, []]))];
    let safe = 0;
    fate = await dyingPage(changes, async (page) => {
      const database = await page.openObjectDatabase(configuration);
      for (const [index, step] of steps.entries()) {
        database.write(() => step(database));
        states.push(contentOf(database));
        if (index % 3 === 1) {
          await database.flush();
          safe = states.length - 1;
        }
        if (index > 3) {
          await page.files.exists(path);
        }
      }
      while (await page.files.exists(`${path}.new`)) {
        // The file is being written anew.
      }
      await database.close();
      safe = states.length - 1;
    });
    const database = await openObjectDatabase(configuration);
    const found = states.indexOf(contentOf(database));
    expect({ changes, isSafe: found >= safe, damagedFile: database.damagedFile }).toEqual({ changes, isSafe: true, damagedFile: null });
    await database.close();
  }
  // So many moments were tried; and while the text was written three times, it is in the file only twice.
  expect(changes).toBeGreaterThan(15);
  expect((await files.stat(path)).size).toBeLessThan(2.5 * long.length);
});

test('a page that closes hands everything over before it ends', async () => {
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
