import { localDatabase, openLocalDatabase } from '../../../packages/database/src';

export const entries = 50_000;

/** `save` makes the entry with this number. */
export async function fillJournal(save: (number: number) => void): Promise<void> {
  await openLocalDatabase();
  for (let from = 0; from < entries; from += 1000) {
    localDatabase.write(() => {
      for (let number = from; number < from + 1000; number++) {
        save(number);
      }
    });
    await localDatabase.flush();
  }
}
