/*
 * Checks which foods a query finds, which of their names is reported as the match, and in what
 * order the results appear. The first tests ask single foods for their rank, where lower is
 * better, and the last one runs whole lists through the search.
 */
import { CustomFoodItem } from './CustomFoodItem';
import { FoodItemSchema } from './FoodItemSchema';
import { RecipeFoodItem } from './RecipeFoodItem';
import { searchFoodItems, sortFoodItemsByName } from './searchFoodItems';

/**
 * The constructor takes neither name nor synonyms, so they are assigned afterwards, before the
 * first search reads them.
 */
function food(name: string, synonyms?: string, id = 1) {
  const values = { id, tags: [], substitutes: [], description: '', allergens: [], crossReactions: [] };
  return Object.assign(new FoodItemSchema(values), { name, synonyms });
}

test.each([
  { what: 'the name begins with it', item: food('Apfelmus'), match: 'Apfelmus', rank: 10 },
  { what: 'a later word of the name contains it', item: food('Grüner Apfel'), match: 'Grüner Apfel', rank: 11 },
  { what: 'the second synonym begins with it', item: food('Boskoop', 'Obst, Apfel'), match: 'Apfel', rank: 12 },
  { what: 'a synonym contains it', item: food('Boskoop', 'Obst, Winterapfel'), match: 'Winterapfel', rank: 15 },
  { what: 'the name of an everyday food begins with it', item: food('Apfel', undefined, 3097), match: 'Apfel', rank: 5 },
  { what: 'the name of a custom food begins with it', item: new CustomFoodItem('k', 'Apfelkuchen'), match: 'Apfelkuchen', rank: 0 },
  { what: 'the name of a custom food contains it', item: new CustomFoodItem('k', 'Omas Apfelkuchen'), match: 'Omas Apfelkuchen', rank: 9 },
  { what: 'neither the name nor a synonym contains it', item: food('Birne', 'Obst'), match: undefined, rank: undefined },
  {
    what: 'the food is of the old type and deleted',
    item: Object.assign(new RecipeFoodItem({ id: 1 }), { name: 'Apfel', deleted: true }),
    match: undefined,
    rank: undefined,
  },
])('ranks a food for the query "APFEL" when $what', ({ item, match, rank }) => {
  // The two calls differ in case to show that case doesn't matter. For "Winterapfel" the searched
  // text is "BOSKOOP\nOBST\nWINTERAPFEL": the query is found at 19, after an "R" and not after a
  // line break, hence 15 and not 12. The everyday food gets 10 - 5 = 5.
  expect(item.matchingPriority('APFEL')).toBe(rank);
  expect(item.matchingSynonym('apfel')).toBe(match);
});

test('ranks a query with a space lower than a match within a single word', () => {
  // The query starts at position 9, inside the name, which would give 11 if it had no space.
  expect(food('Saft aus roten Äpfeln').matchingPriority('roten ä')).toBe(15);
});

test('sorts matches by rank, and by name within the same rank', () => {
  const items = [
    food('Reismilch'),
    food('Haferbrot', 'Milchbrot'),
    food('milchreis'),
    food('Milcheis'),
    new CustomFoodItem('k', 'Buttermilch'),
    food('Tee'),
  ];
  // The ranks are 9, 10, 10, 11 and 12. The name decides between the two tens, regardless of case,
  // and "Tee" doesn't match.
  const found = ['Buttermilch', 'Milcheis', 'milchreis', 'Reismilch', 'Haferbrot'];
  for (const list of [items, sortFoodItemsByName(items)]) {
    expect(searchFoodItems(list, 'milch').map((item) => item.getLocalName())).toEqual(found);
    // An empty query keeps all foods, even "Tee".
    expect(searchFoodItems(list, '')).toHaveLength(items.length);
  }
});
