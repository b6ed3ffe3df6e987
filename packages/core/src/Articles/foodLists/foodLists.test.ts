import { type FormatMessage } from '../../Language';
import { labelText } from './model/foodRating';
import { type FoodSelection, type FoodTaste, getQueriedFoodItems, sortedFoods } from './model/foodSelection';

const food = (id: number, name: string, group: number, ...tags: number[]) => ({
  id,
  name,
  group: { id: group },
  tags: tags.map((tag) => ({ id: tag })),
});
const foods = [
  food(1, 'Butter', 6, 31),
  food(2, 'Apfel', 2, 32),
  food(3, 'Bärlauch', 1),
  food(4, 'Buttermilch', 6, 31, 3),
  food(5, 'Salz', 14),
];
/** Salt (id 5) has no rating, so it isn't part of the list. */
const ratings = [1, 2, 3, 4].map((id) => ({ id, label: 'good' }));
const listed = sortedFoods(foods as never, ratings as never, 'de');

test.each<[Partial<FoodSelection>, Partial<FoodTaste>, string[]]>([
  [{}, {}, ['Apfel', 'Bärlauch', 'Butter', 'Buttermilch']],
  [{ searchTerm: 'BUTTER ' }, {}, ['Butter', 'Buttermilch']],
  [{ foodGroupId: 6 }, { tagFilters: { 3: true, 31: false } }, ['Butter']],
  [{ foodGroupId: 6, onlyFavorites: true }, { favoriteFoodItemIds: [2, 5] }, ['Apfel']],
])('searching a food list for %j with the preferences %j finds %j', (selection, taste, names) => {
  const found = getQueriedFoodItems(
    listed,
    { onlyFavorites: false, searchTerm: '', ...selection },
    { favoriteFoodItemIds: [], tagFilters: {}, ...taste },
  );
  expect(found.map((item) => item.food.name)).toEqual(names);
});

test.each([
  [{ label: 'good', servingSize: 5, servingSizeUnit: 'g' }, 'Articles.foodlist.good', 'Articles.foodlist.good'],
  [{ label: 'risky', servingSize: 150, servingSizeUnit: 'g' }, 'numg 150', 'numOunces 5.29'],
  [{ label: 'risky', servingSize: 250, servingSizeUnit: 'ml' }, 'numml 250', 'numOunces 8.45'],
  [{ label: 'risky', servingSize: 2, servingSizeUnit: 'tbsp' }, 'numtbsp 2', 'numtbsp 2'],
  [{ label: 'risky', servingSize: 2, servingSizeUnit: null }, 'Articles.foodlist.risky', 'Articles.foodlist.risky'],
  [{ label: '' }, '', ''],
])('%j has the label "%s", and "%s" in the United States', (rating, metric, american) => {
  const formatMessage = (({ id }, values) => (values ? `${id.split('.').at(-1)} ${values.num}` : id)) as FormatMessage;
  const texts = ['de-DE', 'en-US'].map((language) => {
    Object.defineProperty(globalThis, 'navigator', { value: { language }, configurable: true });
    return labelText(formatMessage, rating);
  });
  expect(texts).toEqual([metric, american]);
});
