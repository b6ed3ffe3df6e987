import { localDatabase, openLocalDatabase } from '../localDatabase';

/** The open database without records. */
export async function emptyDatabase(): Promise<void> {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
}
