/*
 * Checks how downloaded foods are stored and linked, against a database that is emptied before
 * each test. The tests differ in the entry point: the complete download stores groups and tags
 * first, a single new food brings its tags along, and an update leaves omitted values alone.
 */
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { createFoodItem, createFoodItemsAllSchemas, updateFoodItem } from './foodDatabase';
import { mapRealmFoodItemSchemaToFoodItem } from './FoodItemSchema';

beforeEach(emptyDatabase);

const food = (id: number) => localDatabase.objectForPrimaryKey('FoodItemSchema', id)?.toJSON();

test('links downloaded foods to the groups and tags that are stored', () => {
  const fruit = { id: 1, name: 'Obst', order: 2, image: 'fruit.png' };
  createFoodItemsAllSchemas([
    { id: 10, name: 'Apfel', group: fruit, tags: [{ id: 3, name: 'Sorbit' }, { name: 'ohne id' }] },
    { id: 11, name: 'Birne', group: { id: 2, name: 'Obst' }, tags: [{ id: 3, name: 'Sorbit' }] },
    { id: 12, name: 'Salz', group: { name: 'Sonstiges' }, tags: null },
  ]);
  expect(food(10)).toMatchObject({ group: fruit, tags: [{ id: 3, name: 'Sorbit' }], description: '' });
  expect(food(11)).toMatchObject({ group: null, tags: [{ id: 3 }] });
  expect(food(12)).toMatchObject({ group: null, tags: [] });

  // This later download omits the group's `order` and `image`.
  createFoodItemsAllSchemas([{ id: 10, name: 'Apfel', group: { id: 1, name: 'Früchte' } }]);
  // The group is replaced as a whole, so its omitted properties are cleared. The missing tag list
  // empties the food's tags.
  expect(food(10)).toMatchObject({ group: { id: 1, name: 'Früchte', order: null, image: '' }, tags: [] });
});

test('stores a new food together with its tags, and skips tags without an id', () => {
  createFoodItem({ id: 10, name: 'Apfel', group: { id: 1 }, tags: [{ id: 3, name: 'Sorbit' }, { name: 'ohne id' }] });
  // The group is null because `createFoodItem` stores tags but no groups, and group 1 doesn't
  // exist yet.
  expect(food(10)).toMatchObject({ name: 'Apfel', group: null, tags: [{ id: 3, name: 'Sorbit' }] });
});

test('keeps the values that the server omits when it changes a food', () => {
  createFoodItemsAllSchemas([{ id: 10, name: 'Apfel', group: { id: 1, name: 'Obst' }, tags: [{ id: 3, name: 'Sorbit' }] }]);
  // No tags are sent, so the stored ones stay. The group's id alone is enough to link the stored
  // group, which keeps its name.
  updateFoodItem({ id: 10, name: 'Äpfel', group: { id: 1 } });
  const stored = localDatabase.objectForPrimaryKey('FoodItemSchema', 10);
  const model = stored && mapRealmFoodItemSchemaToFoodItem(stored);
  expect([model?.getLocalName(), model?.group?.name, model?.getActiveRules().map(({ name }) => name)]).toEqual([
    'Äpfel',
    'Obst',
    ['Sorbit'],
  ]);
});
