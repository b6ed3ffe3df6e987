/*
 * Checks how a list of chosen medications becomes journal entries, and how the cells showing them
 * keep their open or closed state. Catalogue medications are matched with entries by id, custom
 * ones by their text. `emptyDatabase` runs before each test, because some tests store medications
 * that would otherwise still be there for the next one.
 */
import { type Medication, MedicationCustom, type TrackingData } from '@kelvo/database';

import { emptyDatabase, entry } from '../testing/journal';
import { updateMedicationCellsExpandedState, updateTrackingArrayWithMedications } from './medicationEntries';
import { createCustomMedication, storeCatalogueMedications } from './medicationRecords';

beforeEach(emptyDatabase);

const own = (text: string, value: number) => entry('medications2', { text, value });
const texts = (entries: TrackingData[]) => entries.map((medication) => [medication.getMedicationName(), medication.value]);

test('changes nothing when the present medications are chosen again, even if one was taken twice', () => {
  const [pill] = storeCatalogueMedications([{ id: 7, name: 'Pille' }]);
  const taken = [own('Tee', 1000), own('Tee', 2500), entry('medications2', { medication: { id: 7 } as Medication, value: 500 })];
  // Each 'Tee' in this list claims one entry that is not yet taken. Listed once, it would keep
  // only the entry of 1000 and drop the one of 2500.
  const chosen = [new MedicationCustom('Tee'), new MedicationCustom('Tee'), ...(pill ? [pill] : [])];
  expect(updateTrackingArrayWithMedications(chosen, taken)).toEqual(taken);
});

test('adds a new medication only once, with amount 1, its default unit and the time of the edit', () => {
  const time = new Date(2026, 2, 3, 8, 15);
  // The same name does not make the first two one medication: a custom one only matches entries
  // without a linked medication. The third finds the entry just made for the second and adds
  // nothing, so two remain.
  const chosen = [
    ...storeCatalogueMedications([{ id: 7, name: 'Tee', unit: { id: 3, name: 'Tasse' } }]),
    createCustomMedication('Tee'),
    new MedicationCustom('Tee'),
  ];
  const entries = updateTrackingArrayWithMedications(chosen, [], time);
  expect(texts(entries)).toEqual([
    ['Tee', 1000],
    ['Tee', 1000],
  ]);
  expect(entries[0]).toMatchObject({ medication: { id: 7 }, medicationUnit: { name: 'Tasse' }, didTrack: true, timestamptracking: time });
  expect(entries[1]).toMatchObject({ text: 'Tee' });
});

test('known cells stay as they are and new ones are closed', () => {
  const [tea, drops] = [own('Tee', 1000), own('Tropfen', 1000)];
  const cells = [
    { cellKey: tea.realmIdString, expanded: true },
    { cellKey: 'gone', expanded: true },
  ];
  // The result follows the order of the entries, and the cell 'gone' is dropped because no entry
  // has its key.
  expect(updateMedicationCellsExpandedState([drops, tea], cells)).toEqual([{ cellKey: drops.realmIdString, expanded: false }, cells[0]]);
});
