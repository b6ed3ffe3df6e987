import { CustomFoodItem } from './CustomFoodItem';
import { FoodItemSchema } from './FoodItemSchema';
import { RecipeFoodItem } from './RecipeFoodItem';
import { searchFoodItems, sortFoodItemsByName } from './searchFoodItems';

function food(name: string, synonyms?: string, id = 1) {
  const values = { id, tags: [], substitutes: [], description: '', allergens: [], crossReactions: [] };
  return Object.assign(new FoodItemSchema(values), { name, synonyms });
}

test.each([
  { what: 'the name begins with it', item: food('Apfelmus'), match: 'Apfelmus', rank: 10 },
  { what: 'a later word of the name contains it', item: food('Grüner Apfel'), match: 'Grüner Apfel', rank: 11 },
  { what: 'the second synonym begins with it', item: food('Boskoop', 'Obst, Apfel'), match: 'Apfel', rank: 12 },
  { what: 'a synonym contains it', item: food('Boskoop', 'Obst, Winterapfel'), match: 'Winterapfel', rank: 15 },
  { what: 'an everyday food begins with it', item: food('Apfel', undefined, 3097), match: 'Apfel', rank: 5 },
  { what: 'an own food begins with it', item: new CustomFoodItem('k', 'Apfelkuchen'), match: 'Apfelkuchen', rank: 0 },
  { what: 'an own food contains it', item: new CustomFoodItem('k', 'Omas Apfelkuchen'), match: 'Omas Apfelkuchen', rank: 9 },
  { what: 'nothing does', item: food('Birne', 'Obst'), match: undefined, rank: undefined },
  {
    what: 'an older food was withdrawn',
    item: Object.assign(new RecipeFoodItem({ id: 1 }), { name: 'Apfel', deleted: true }),
    match: undefined,
    rank: undefined,
  },
])('a search for "APFEL" where $what', ({ item, match, rank }) => {
  expect(item.matchingPriority('APFEL')).toBe(rank);
  expect(item.matchingSynonym('apfel')).toBe(match);
});

test('a query with a blank belongs to no single word', () => {
  expect(food('Saft aus roten Äpfeln').matchingPriority('roten ä')).toBe(15);
});

test('the best matches come first, equal ones by name', () => {
  const items = [
    food('Reismilch'),
    food('Haferbrot', 'Milchbrot'),
    food('milchreis'),
    food('Milcheis'),
    new CustomFoodItem('k', 'Buttermilch'),
    food('Tee'),
  ];
  const found = ['Buttermilch', 'Milcheis', 'milchreis', 'Reismilch', 'Haferbrot'];
  for (const list of [items, sortFoodItemsByName(items)]) {
    expect(searchFoodItems(list, 'milch').map((item) => item.getLocalName())).toEqual(found);
    expect(searchFoodItems(list, '')).toHaveLength(items.length);
  }
});
