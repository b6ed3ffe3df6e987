import { type Page } from '@playwright/test';

import { type RecipeFilterCategories } from '../packages/core/src/Api/endpoints/recipes';
import { DEMO_PASSWORD } from '../server/src/accounts';
import { tags } from '../server/src/food';
import { readToChapter } from './articles';
import { FOOD_LIST, openFoodList, searchFood } from './foodList';
import { type Backend, expect, holdRequests, openTool, requestFromOtherDevice, sendToBackgroundAndBack, signIn, test } from './kelvo';
import { answerOnOtherDevice, answerUntil, next, visibleByTestId } from './questionnaire';
import { signUp } from './signUp';

const dish = (page: Page, name: string | RegExp) => page.getByTestId('recipe_card').filter({ hasText: name, visible: true });
const retry = (page: Page) => page.getByTestId('recipeDetailsScreen_errorRetryButton').filter({ visible: true });

async function openRecipes(page: Page): Promise<void> {
  await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: {} }));
  await page.getByTestId('tab_bar_recipes_button').tap();
}

/** Ticks allergies in the recipe filters on another device. Unlike those from questionnaires, they can be unticked again. */
const tickElsewhere = (backend: Backend, ...words: string[]) =>
  requestFromOtherDevice(backend, 'v2/recipes/filters/', 'POST', {
    filter_category: 'Allergies',
    active_options: words.map((word) => tags[word]?.id),
  });

/** Opens the entry questionnaire by a link, on top of the current page, ticks milk as an allergy, and returns to that page. */
async function tickMilk(page: Page, backend: Backend): Promise<void> {
  await answerOnOtherDevice(backend, 'IBS-main', 'allergies');
  await page.evaluate(() => new BroadcastChannel('kelvo.links').postMessage('kelvo://questionnaire/IBS-main'));
  await answerUntil(page, page.getByRole('heading', { name: 'Gegen welche Lebensmittel bist du allergisch?' }));
  await visibleByTestId(page, 'checkbox_Etwas anderes').tap();
  await visibleByTestId(page, 'questionnaire-other-input').fill('Reis und Milch');
  await expect(page.getByRole('checkbox', { name: /Milcheiweiß/ })).toBeChecked();
  await expect(page.getByRole('checkbox', { name: 'Ei', exact: true })).not.toBeChecked();
  await expect(page.getByText('Die App filtert nur heraus, was oben angekreuzt ist.')).toBeVisible();
  await next(page).tap();
  await expect(page.getByRole('heading', { name: 'Und was verträgst du nicht?' })).toBeVisible();
  await visibleByTestId(page, 'questionnaire-exit-button').tap();
}

test('after the user ticks an allergy, all pages that were open hide or mark the foods and dishes that contain it', async ({
  page,
  backend,
}) => {
  test.slow();
  await signUp(page, backend);
  await openRecipes(page);
  const porridge = dish(page, 'Warmer Porridge mit Banane');
  await porridge.first().getByTestId('favoriteButton').tap();
  await expect(porridge.first().getByRole('button', { pressed: true })).toBeVisible();
  await porridge.first().tap();
  await page.getByTestId('recipe_ingredient').filter({ hasText: 'Milch' }).tap();
  const suggestions = page.getByTestId('suggested_recipes');
  await expect(suggestions).toContainText('Porridge');
  await page.getByTestId('ingredient_food_list').tap();
  await page
    .getByTestId('food_list_search')
    .getByRole('textbox')
    .or(page.getByRole('textbox', { name: 'Suche' }))
    .first()
    .fill('Milch');
  const food = (name: string) => page.getByTestId('food_list_item').filter({ hasText: name });
  await food('Kuhmilch').or(food('Milch')).first().tap();
  const substitutes = page.getByTestId('food_substitutes');
  await expect(substitutes).toContainText('Laktosefreie Milch');

  await tickMilk(page, backend);
  await expect(page.getByTestId('food_item_detail')).toContainText('Enthält Milcheiweiß');
  await expect(substitutes).toHaveCount(0);
  await page.goBack();
  await expect(food('Laktosefreie Milch')).toContainText('Enthält Milcheiweiß');
  await expect(food('Reisdrink')).not.toContainText('Enthält');
  await page.goBack();
  await expect(page.getByTestId('ingredient_details_screen')).toBeVisible();
  await expect(suggestions).toHaveCount(0);
  await page.goBack();
  await expect(page.getByTestId('recipe_details_screen').getByText('Enthält Milcheiweiß')).toBeVisible();

  await backend.fail({ path: 'v2/recipes/', times: 40 });
  await page.goBack();
  await expect(retry(page).first()).toBeVisible();
  await expect(porridge).toHaveCount(0);
  await backend.recover();
  await retry(page).first().tap();
  await expect(dish(page, 'Hirsebrei mit Himbeeren').first()).toBeVisible();
  await expect(porridge).toHaveCount(0);
  await page.getByTestId('recipesFavorites').tap();
  await expect(porridge).toContainText('Enthält Milcheiweiß');
});

test('allergies that are ticked on another device also apply to an article’s recipes and the food list while these are open', async ({
  page,
  backend,
}) => {
  test.slow();
  await signIn(page, 'nora@kelvo.example');
  const avoid = (...words: string[]) =>
    answerOnOtherDevice(backend, 'IBS-main', 'diet', { allergies: words.map((word) => ({ id: tags[word]?.id, label: word })) });
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('program_week_4').tap();
  await page.getByRole('button', { name: /Gut behandelt/ }).tap();
  await page.getByTestId(/^article-card-103/).tap();
  await readToChapter(page, 1);
  await page.getByTestId(/^recipeListCard_/).tap();
  const dishes = page.getByTestId('articleRecipes');
  await expect(dishes).toContainText('Spinat-Omelett');
  await avoid('egg');
  await backend.fail({ path: 'v2/recipes/6', status: 404, times: 4 }); // one missing recipe must not hide the others
  await sendToBackgroundAndBack(page);
  await expect(dishes).not.toContainText('Spinat-Omelett');
  await expect(dishes).toContainText('Lachs');
  await tickElsewhere(backend, 'fish');
  await sendToBackgroundAndBack(page);
  await expect(dishes).not.toContainText('Lachs');

  await page.goto('/');
  await page.getByTestId('loginScreen_passwordTextInput').fill(DEMO_PASSWORD);
  await page.getByTestId('loginScreen_loginButton').tap();
  await openFoodList(page);
  await searchFood(page, 'Lachs');
  await expect(page.getByRole('button', { name: /^Lachs.*Allergen/ })).toBeVisible();
  await searchFood(page, 'Buttermilch');
  const buttermilk = page.getByRole('button', { name: /^Buttermilch/ });
  await expect(buttermilk).toBeVisible();
  await avoid('egg', 'milk');
  await backend.fail({ path: `food-lists/${FOOD_LIST}/config`, times: 1 });
  await sendToBackgroundAndBack(page);
  const again = page.getByTestId('offlineWarningRetryButton');
  await expect(again).toBeVisible();
  await expect(buttermilk).toHaveCount(0);
  await again.tap();
  await expect(page.getByText(/kein entsprechendes Lebensmittel/)).toBeVisible();

  // "Save" without a change must not undo what another device has saved meanwhile.
  await page.getByRole('button', { name: 'Persönliche Ernährungseinschränkungen' }).tap();
  await page.getByTestId('foodFilters_Allergien').tap();
  const fish = page.getByRole('checkbox', { name: 'Fisch' });
  await fish.tap();
  await fish.tap();
  const hiddenTags = ['milk', 'egg', 'fish'].map((word) => tags[word]?.id);
  await requestFromOtherDevice(backend, `v2/programmes/food-lists/${FOOD_LIST}/config/`, 'PATCH', { hiddenTags });
  await page.getByTestId('foodFilters_save').tap();
  const onServer = async () =>
    ((await (await requestFromOtherDevice(backend, `v2/programmes/food-lists/${FOOD_LIST}/config/`)).json()) as { hiddenTags: number[] })
      .hiddenTags;
  await expect
    .poll(async () => (await backend.requests(`food-lists/${FOOD_LIST}/config`)).some(({ method }) => method === 'PATCH'))
    .toBe(true);
  expect(new Set(await onServer())).toEqual(new Set(hiddenTags));
});

test('an allergy ticked in another device’s filters hides dishes in the open list, and marks favourites even when the server fails', async ({
  page,
  backend,
}) => {
  await signUp(page, backend);
  await openRecipes(page);
  await page.getByRole('tab', { name: 'HAUPTGERICHTE' }).tap();
  const salmon = dish(page, /lachs/i);
  await salmon.first().getByTestId('favoriteButton').tap();
  await expect(salmon.first().getByRole('button', { pressed: true })).toBeVisible();
  await tickElsewhere(backend, 'fish');
  await sendToBackgroundAndBack(page);
  await expect(salmon).toHaveCount(0);

  await page.getByTestId('recipesFavorites').tap();
  await expect(salmon).toContainText('Enthält Fisch');
  await expect(page.getByTestId('favorite_list_screen').getByTestId('back')).toHaveAccessibleName('Zurück');
  await backend.fail({ path: 'v2/recipes/', status: 0, times: 100 });
  await salmon.tap();
  await expect(page.getByTestId('recipe_details_screen')).toContainText('Enthält Fisch');
});

test('keeps both changes when two devices change the allergies at the same time', async ({ page, backend }) => {
  await signUp(page, backend);
  await openRecipes(page);
  await page.getByTestId('recipesFilters').tap();
  await page.getByRole('button', { name: /^Allergisch auf/ }).tap();
  await page.getByRole('checkbox', { name: 'Ei', exact: true }).tap();
  await tickElsewhere(backend, 'fish');
  await answerOnOtherDevice(backend, 'IBS-main', 'diet', { allergies: [{ id: tags.milk?.id, label: 'milk' }] });
  await sendToBackgroundAndBack(page);
  await expect(page.getByTestId('recipe_filters_count')).toHaveText('3');
  await expect(page.getByRole('checkbox', { name: 'Ei', exact: true })).toBeChecked();
  await tickElsewhere(backend, 'fish', 'soy');
  await page.getByTestId('recipeFilters_save').tap();
  await expect(page.getByTestId('recipe_filters_screen')).toHaveCount(0);

  const { Allergies } = (await (await requestFromOtherDevice(backend, 'v2/recipes/filters/')).json()) as RecipeFilterCategories;
  const avoided = Allergies?.flatMap(({ id, is_active }) => (is_active ? id : []));
  expect(new Set(avoided)).toEqual(new Set(['egg', 'fish', 'soy', 'milk'].map((word) => tags[word]?.id)));
});

test('after a failed save, the filters show what the server has stored, and an allergy that is ticked again is sent', async ({
  page,
  backend,
}) => {
  test.slow();
  await signUp(page, backend);
  await openRecipes(page);
  await tickElsewhere(backend, 'egg');
  await sendToBackgroundAndBack(page);
  await page.getByTestId('recipesFilters').tap();
  await expect(page.getByTestId('recipe_filters_count')).toHaveText('1');
  const allergies = page.getByRole('button', { name: /^Allergisch auf/ });
  const egg = page.getByRole('checkbox', { name: 'Ei', exact: true });
  const save = page.getByTestId('recipeFilters_save');
  await allergies.tap();
  await egg.tap();
  await page.route('**/recipes/filters/', async (route) => {
    const answer = await route.fetch();
    await (route.request().method() === 'POST' ? route.abort() : route.fulfill({ response: answer }));
  });
  await save.tap();
  await expect(page.getByTestId('toast').last()).toContainText('Das Speichern hat nicht geklappt.');
  await allergies.tap();
  await expect(egg).not.toBeChecked();
  await page.unroute('**/recipes/filters/');

  await egg.tap();
  await backend.fail({ path: 'v2/recipes/filters', status: 503, times: 40 });
  await save.tap();
  await expect(retry(page)).toBeVisible();
  await backend.recover();
  await retry(page).tap();
  await allergies.tap();
  await expect(egg).not.toBeChecked();
  await egg.tap();
  const letGo = await holdRequests(page, '**/recipes/filters/');
  await save.tap();
  const fish = page.getByRole('checkbox', { name: 'Fisch', exact: true });
  await fish.tap();
  await expect(fish).not.toBeChecked(); // ticks are ignored during a save: the request would not contain them
  letGo();
  await expect(page.getByTestId('recipe_filters_screen')).toHaveCount(0);
  const { Allergies } = (await (await requestFromOtherDevice(backend, 'v2/recipes/filters/')).json()) as RecipeFilterCategories;
  expect(Allergies?.find(({ id }) => id === tags.egg?.id)).toMatchObject({ is_active: true });
});

test('a flare-up that begins while the recipes are open leaves only the gentle ones', async ({ page, backend }) => {
  test.slow();
  await signUp(page, backend, 'CED', 'Colitis ulcerosa');
  await openRecipes(page);
  await page.getByRole('tab', { name: 'HAUPTGERICHTE' }).tap();
  const burger = dish(page, /burger/i);
  await burger.first().getByTestId('favoriteButton').tap();
  await expect(burger.first().getByRole('button', { pressed: true })).toBeVisible();
  await openTool(page, 'disease_monitoring');
  await page.getByTestId('startButton').tap();
  await page.getByTestId('checkbox_yes').tap();
  await backend.fail({ path: 'v2/recipes/', times: 40 });
  await page.getByTestId('continueButton').tap();
  await page.getByTestId('understoodButton').tap();
  await page.getByTestId('flare_up_mode_button').tap();
  // The entry questionnaire: the user has not been asked about allergies yet.
  await expect(page.getByTestId('program_courses').getByText('Wie geht es dir gerade?')).toBeVisible();

  await page.getByTestId('tab_bar_recipes_button').tap();
  await expect(retry(page).first()).toBeVisible();
  await expect(burger).toHaveCount(0);
  await backend.recover();
  await retry(page).first().tap();
  await expect(dish(page, /./).first()).toBeVisible();
  await expect(burger).toHaveCount(0);
  await page.getByTestId('recipesFavorites').tap();
  await expect(burger).toContainText('zu schwer verdaulich');
});
