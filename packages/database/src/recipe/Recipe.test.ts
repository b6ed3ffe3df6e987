import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { mapRealmRecipeToRecipe, mapV2RecipeToRealmRecipe } from './Recipe';

test('adds up cooking and preparation time, and keeps only ingredients that are in the food database', async () => {
  await emptyDatabase();
  const values = { id: 1, cookingTime: 20, workTime: 15, totalTime: 99, ingredients: '[{"name":"Reis","foodItem":4}]' };
  const stored = localDatabase.write(() => localDatabase.create('Recipe', values));
  expect(mapRealmRecipeToRecipe(stored)).toMatchObject({ id: 1, totalTime: 35, ingredients: [{ name: 'Reis', foodItem: 4 }] });
  const recipe = {
    id: 1,
    cookingTime: 20,
    workTime: 15,
    ingredients: [
      { id: 8, name: 'Reis', foodItem: 4 },
      { id: 9, name: 'Liebe', foodItem: null },
    ],
  };
  expect(mapV2RecipeToRealmRecipe(recipe)).toEqual({
    id: 1,
    cookingTime: 20,
    workTime: 15,
    totalTime: 35,
    ingredients: [{ name: 'Reis', foodItem: 4 }],
  });
});
