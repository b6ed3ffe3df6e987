import { documents, files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';

/** Stores the list of units that comes with the app. Units that are no longer in the list stay stored, because entries may use them. */
export async function updateLocalObjectItemDB(): Promise<void> {
  const units = JSON.parse(await files.read(`${documents}/medication_units.json`, 'utf8')) as { id: number; name: string }[];
  localDatabase.write(() => units.forEach(({ id, name }) => localDatabase.create('MedicationUnit', { id, name, deleted: false }, 'all')));
}
