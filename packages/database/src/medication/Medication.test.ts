/*
 * Checks how unit names become translation ids, and that custom and catalogue medications keep
 * their identity when stored records are mapped to models.
 */
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { getIdFromRealmMedicationSuperClass, mapRealmMedicationSuperClassToMedicationSuperClass, MedicationCustom } from './Medication';
import { MedicationUnit } from './MedicationUnit';

// The second case has spaces before and after the parentheses, which must vanish from the id but
// stay in the default text.
test.each([
  ['Tablet(s)', 'tablet'],
  ['Pill (s) ', 'pill'],
  ['mg', 'mg'],
])('translates the unit "%s" with the text of "%s"', (name, id) => {
  const unit = Object.assign(new MedicationUnit(), { name });
  // This formatter joins both parts of the message, so one comparison covers the id and the
  // default text.
  expect(unit.getLocalizedName((message) => `${message.id} ${message.defaultMessage}`)).toBe(`addtracking.medicationUnit.${id} ${name}`);
});

test('identifies custom medications by their keys and others by their ids', async () => {
  await emptyDatabase();
  const own = localDatabase.write(() => localDatabase.create('MedicationCustom', new MedicationCustom('Tee')));
  const other = localDatabase.write(() =>
    localDatabase.create('Medication', { id: 17, name: 'Magnesium', defaultUnit: { id: 2, name: 'mg' } }),
  );
  // Custom records share one numeric id, so their key is expected instead, while the number 17
  // becomes a string.
  expect([own, other].map(getIdFromRealmMedicationSuperClass)).toEqual([own.realmIdString, '17']);
  const [ownModel, otherModel] = [own, other].map(mapRealmMedicationSuperClassToMedicationSuperClass);
  expect([ownModel?.isMedicationCustom(), ownModel?.getId(), ownModel?.source]).toEqual([true, own.realmIdString, 'user']);
  expect([otherModel?.isMedicationCustom(), otherModel?.getId(), otherModel?.defaultUnit?.name]).toEqual([false, 17, 'mg']);
});
