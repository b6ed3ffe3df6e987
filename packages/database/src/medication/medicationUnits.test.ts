/*
 * Loads the unit list twice, first intact and then cut off, and compares the stored units after
 * each run.
 */
import { files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { updateLocalObjectItemDB } from './medicationUnits';

const list = '/documents/medication_units.json';

test('renames and adds units, never removes any, and changes nothing when the list is damaged', async () => {
  await emptyDatabase();
  localDatabase.write(() => {
    localDatabase.create('MedicationUnit', { id: 1, name: 'milligram', siUnit: 'mg' });
    localDatabase.create('MedicationUnit', { id: 9, name: 'spoon' });
  });
  // Unit 9 is absent and unit 1 has no `siUnit`. The stored 'mg' must survive, because the update
  // writes only the name and the deleted flag.
  await files.write(list, '[{"id":1,"name":"mg"},{"id":2,"name":"Tablet(s)"}]');
  await updateLocalObjectItemDB();
  const units = () => localDatabase.objects('MedicationUnit').map(({ id, name, siUnit }) => [id, name, siUnit]);
  const loaded = [
    [1, 'mg', 'mg'],
    [9, 'spoon', null],
    [2, 'Tablet(s)', null],
  ];
  expect(units()).toEqual(loaded);
  // The array is never closed, so parsing throws before the transaction starts and unit 1 isn't
  // renamed to "x".
  await files.write(list, '[{"id":1,"name":"x"},');
  await expect(updateLocalObjectItemDB()).rejects.toThrow('JSON');
  expect(units()).toEqual(loaded);
});
