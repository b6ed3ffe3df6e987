import { localDatabase, openLocalDatabase } from '../../../packages/database/src';

export const entries = 50_000;

/** `save` stores the entry with the given number. */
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
