import { localDatabase, openLocalDatabase } from '../localDatabase';

/** Opens the database and deletes all records. */
export async function emptyDatabase(): Promise<void> {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
}
