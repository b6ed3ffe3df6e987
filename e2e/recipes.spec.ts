import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { type Locator, type Page, type Request } from '@playwright/test';

import { tags } from '../server/src/food';
import { readRecipe, type Recipe } from '../server/src/recipes/recipeFile';
import { articles, readToChapter } from './articles';
import { enterCredentials, expect, signIn, test } from './kelvo';
import { signUp } from './signUp';
import { saveAll } from './tracking';

const folder = path.join(__dirname, '../server/src/recipes/texts');
const recipes = readdirSync(folder).map((file) => readRecipe(path.parse(file).name, readFileSync(path.join(folder, file), 'utf8')));

const recipeCalled = (name: string) => recipes.find(({ title }) => title.de === name);
const namesOf = (some: readonly Recipe[]) => some.map(({ title }) => title.de).sort();
/** Whether one of the recipe's foods has one of these tags. */
const holds = ({ ingredients }: Recipe, ...words: string[]) =>
  ingredients.some(({ food }) => food && words.some((word) => food.tags.some((tag) => tag === tags[word])));

/** Suppresses the notices above the recipes. Each account gets them once, so whether they come depends on earlier tests. */
const withoutNotices = (page: Page) => page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: {} }));

const panel = (page: Page) => page.getByRole('tabpanel');
const cards = (within: Page | Locator) => within.getByTestId('recipe_card');
const openTab = (page: Page, title: string) => page.getByRole('tab', { name: title, exact: true }).tap();

async function openRecipes(page: Page): Promise<void> {
  await withoutNotices(page);
  await page.getByTestId('tab_bar_recipes_button').tap();
  await expect(cards(page).first()).toBeVisible();
}

async function search(page: Page, text: string): Promise<void> {
  const field = page.getByTestId('recipesSearchBar');
  await field.fill(text);
  await field.press('Enter');
}

/** Scrolls to the end of the list, and expects to see exactly these recipes on the way. */
async function scrollThrough(page: Page, expected: readonly string[]): Promise<void> {
  const seen = new Set<string>();
  await expect
    .poll(async () => {
      for (const name of await cards(panel(page)).allInnerTexts()) {
        seen.add(name.trim());
      }
      await panel(page)
        .getByTestId('recipe_list')
        .evaluate((list) => {
          list.scrollTop = list.scrollHeight;
        });
      return [...seen].sort();
    })
    .toEqual(expected);
}

test('shows a user who must avoid nuts and lactose only recipes without them, in every category', async ({ page }) => {
  test.slow();
  await signIn(page);
  await openRecipes(page);
  const tolerated = recipes.filter((recipe) => !holds(recipe, 'nuts', 'lactose'));
  expect(tolerated.length).toBeLessThan(recipes.length);
  const kinds = {
    FRÜHSTÜCK: ['porridge', 'bread'],
    HAUPTGERICHTE: ['vegetarian', 'fish', 'meat'],
    SUPPEN: ['creamy', 'hearty'],
    SÜSSES: ['baking', 'desserts'],
  };
  for (const [title, ofTab] of Object.entries(kinds)) {
    await openTab(page, title);
    await scrollThrough(page, namesOf(tolerated.filter(({ kind }) => ofTab.includes(kind))));
  }
});

test('shows the results of the latest search, even when an earlier answer arrives after them', async ({ page }) => {
  await signIn(page);
  await openRecipes(page);
  let release = () => undefined as void;
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  const isLateAnswerOver = new Promise<void>((resolve) => {
    void page.route(/search=Reis/, async (route) => {
      const response = await route.fetch();
      await isReleased;
      await route.fulfill({ response }).catch(() => undefined); // the app may have cancelled the request
      resolve();
    });
  });
  const asked = page.waitForRequest(/search=Reis/);
  await search(page, 'Reis');
  await asked;
  await search(page, 'Kartoffel');
  const found = async () => (await cards(panel(page)).allInnerTexts()).map((name) => recipeCalled(name.trim()));
  const areAllOfPotatoes = async () => {
    const some = await found();
    return some.length > 0 && some.every((recipe) => recipe?.ingredients.some(({ food }) => /kartoffel/i.test(food?.name.de ?? '')));
  };
  await expect.poll(areAllOfPotatoes).toBe(true);
  release();
  await isLateAnswerOver;
  await openTab(page, 'SUPPEN');
  await expect.poll(areAllOfPotatoes).toBe(true);
  await openTab(page, 'ALLE');
  await expect.poll(areAllOfPotatoes).toBe(true);
});

test('a filter that could not be saved is not ticked; once it is saved, it applies to the recipes', async ({ page, backend }) => {
  test.slow();
  await signUp(page, backend);
  await openRecipes(page);
  await page.getByTestId('recipesFilters').tap();
  const openBoth = async () => {
    await page.getByRole('button', { name: /^Allergisch auf/ }).tap();
    await page.getByRole('button', { name: /^Sonstiges/ }).tap();
  };
  await openBoth();
  const egg = page.getByRole('checkbox', { name: 'Ei', exact: true });
  const vegetarian = page.getByRole('checkbox', { name: 'Vegetarisch' });
  await egg.tap();
  await vegetarian.tap();
  const isOfEgg = (request: Request) => request.postData()?.includes('Allergies') ?? false;
  await page.route('**/recipes/filters/', (route) =>
    isOfEgg(route.request()) ? route.fulfill({ status: 500, json: {} }) : route.fallback(),
  );
  await page.getByTestId('recipeFilters_save').tap();
  await expect(page.getByRole('alert')).toContainText('Fehler');
  await openBoth(); // the page has loaded the filters from the server again
  await expect(egg).not.toBeChecked();
  await expect(vegetarian).toBeChecked();

  await page.unroute('**/recipes/filters/');
  await egg.tap();
  await page.getByTestId('recipeFilters_save').tap();
  await expect(page.getByTestId('recipe_filters_screen')).toHaveCount(0);
  const tolerated = recipes.filter((recipe) => !holds(recipe, 'egg', 'meat', 'fish', 'crustaceans', 'molluscs'));
  await scrollThrough(page, namesOf(tolerated.filter(({ kind }) => ['porridge', 'bread'].includes(kind))));
  await page.getByTestId('recipesFilters').tap();
  await page.getByRole('button', { name: /^Allergisch auf/ }).tap();
  await expect(egg).toBeChecked();
});

test('a favourite is marked wherever its recipe appears, unless the server failed to save it', async ({ page, backend }) => {
  await signUp(page, backend);
  await openRecipes(page);
  const carousel = cards(page.getByTestId('subcategory_11'));
  const name = (await carousel.first().innerText()).trim();
  const hearts = cards(panel(page)).filter({ hasText: name }).getByTestId('favoriteButton');
  await expect(hearts).toHaveCount(2); // in the carousel, and in the list of the whole category
  const areOn = async (isOn: boolean) => {
    for (const heart of await hearts.all()) {
      await expect(heart).toHaveAttribute('aria-pressed', String(isOn));
    }
  };

  await backend.fail({ path: 'recipes/favourites' });
  await hearts.first().tap();
  await expect(page.getByRole('alert')).toContainText('Etwas ist schiefgelaufen');
  await areOn(false);
  await hearts.first().tap();
  await expect(hearts.first()).toHaveAttribute('aria-pressed', 'true');
  await areOn(true);

  await carousel.first().getByRole('button', { name, exact: true }).tap();
  await expect(page.getByTestId('recipe_details_screen').getByTestId('favoriteButton')).toHaveAttribute('aria-pressed', 'true');
  await page.goBack();
  await page.getByTestId('recipesFavorites').tap();
  await expect(cards(page.getByTestId('favorite_list_screen'))).toHaveText([name]);
});

test('a recipe becomes a meal in the journal, with its picture and its foods', async ({ page, backend }) => {
  const email = 'ohne-tagebuch@kelvo.example';
  await signIn(page, email);
  await openRecipes(page);
  const name = recipes.find((recipe) => recipe.name === 'pumpkin-soup')?.title.de ?? '';
  await search(page, name);
  await page.getByRole('button', { name, exact: true }).tap();
  await page.getByTestId('recipeDetailsScreen_trackingButton').tap();
  await expect(page.getByTestId('food_name_text_input')).toHaveValue(name);
  const foods = await page.getByTestId('ingredient_chip').allInnerTexts();
  const known = recipeCalled(name)?.ingredients.flatMap(({ food }) => food?.name.de ?? []);
  expect([...foods].sort()).toEqual([...new Set(known)].sort());
  await backend.forgetRequests();
  await saveAll(page);

  const meals = async () =>
    (await backend.requests('postTrackingDataPoint')).map(({ body }) => (body as { mealItems: object[] }).mealItems);
  const ids = recipeCalled(name)?.ingredients.flatMap(({ food }) => (food ? [expect.objectContaining({ id: food.id })] : []));
  const meal = { name, imagePath: expect.stringContaining('/image/upload/'), foodItems: expect.arrayContaining(ids ?? []) };
  await expect.poll(meals).toEqual([[expect.objectContaining(meal)]]);

  const card = page.getByRole('button', { name });
  const isInJournal = async () => {
    await page.getByTestId('tab_bar_stats_button').tap();
    await expect(card).toContainText(foods[0] ?? '');
    await expect.poll(() => card.locator('img').evaluate((picture) => (picture as HTMLImageElement).naturalWidth)).toBeGreaterThan(100);
  };
  await isInJournal();
  await page.reload();
  await enterCredentials(page, email);
  await isInJournal();
});

test('leads a new user once to the questionnaire that decides which recipes suit them', async ({ page, backend }) => {
  await signUp(page, backend);
  const current = page.locator('[aria-current=page]');
  await page.getByTestId('tab_bar_recipes_button').tap();
  await page.getByTestId('recipeModals_beforeT0Questionnaire_select').tap();
  await expect(current).toHaveAttribute('data-testid', 'tab_bar_programs_button');
  await page.getByTestId('tab_bar_recipes_button').tap();
  await expect(page.getByTestId('recipe_filter_status')).toContainText('Beende den Fragebogen');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('recipes that failed to load can be loaded with one tap once the server is back', async ({ page, backend }) => {
  await signIn(page);
  await withoutNotices(page);
  await backend.fail({ path: 'v2/recipes', status: 0, times: 100 }); // only the data fail, not the screen's script
  await page.getByTestId('tab_bar_recipes_button').tap();
  const retry = page.getByTestId('recipeDetailsScreen_errorRetryButton');
  await expect(retry).toBeVisible();
  await backend.recover();
  await retry.tap();
  await expect(cards(page).first()).toBeVisible();
});

test('a tab that fails to load shows the error only there, and the tabs that were loaded stay', async ({ page, backend }) => {
  test.slow();
  await page.clock.install();
  await signIn(page);
  await openRecipes(page);
  await cards(page).first().getByTestId('favoriteButton').tap();
  await expect(cards(page).first().getByRole('button', { pressed: true })).toBeVisible();
  const porridge = cards(panel(page)).filter({ hasText: 'Warmer Porridge mit Banane' });
  await expect(porridge).toHaveCount(2); // in the carousel, and in the list of the whole category
  await openTab(page, 'HAUPTGERICHTE');
  await expect(panel(page).getByTestId('subcategory_21')).toBeVisible();
  await expect(page.getByTestId('recipes_loading')).toHaveCount(0);
  await page.getByTestId('recipesFavorites').tap();
  await expect(cards(panel(page))).toHaveCount(1);
  const retry = panel(page).getByTestId('recipeDetailsScreen_errorRetryButton');
  await backend.fail({ path: 'v2/recipes', status: 0, times: 200 });
  await openTab(page, 'SUPPEN');
  await expect(retry).toBeVisible();
  await openTab(page, 'ALLE');
  await expect(cards(panel(page))).toHaveCount(1);
  await page.goBack();

  await openTab(page, 'SUPPEN');
  await expect(retry).toHaveCount(1);
  await page.clock.fastForward('10:00'); // longer than the cache keeps unused data
  await openTab(page, 'FRÜHSTÜCK');
  await expect(porridge).toHaveCount(2);
  await openTab(page, 'SUPPEN');
  await expect(retry).toHaveCount(1);
  await backend.recover();
  await retry.tap();
  await expect(cards(page.getByTestId('subcategory_31')).first()).toBeVisible();
  await expect(retry).toHaveCount(0);
});

test('requests no recipes before the user’s filters are loaded', async ({ page, backend }) => {
  await withoutNotices(page);
  await backend.fail({ path: 'recipes/filters', times: 100 });
  await signIn(page);
  await page.getByTestId('tab_bar_recipes_button').tap();
  const retry = page.getByTestId('recipeDetailsScreen_errorRetryButton');
  await expect(retry).toBeVisible();
  expect(await backend.requests('v2/recipes/')).not.toContainEqual(expect.objectContaining({ path: '/api/v2/recipes/' }));
  await backend.recover();
  await retry.tap();
  await expect(cards(page).first()).toBeVisible();
});

test('an article leads to a recipe and its ingredients, and Back to the article again', async ({ page }) => {
  await signIn(page);
  await page.getByTestId('tab_bar_programs_button').tap();
  await page.getByTestId('program_week_1').tap();
  await page.getByRole('button', { name: /Was dir guttut/ }).tap();
  await page.getByTestId(`article-card-${articles.waterAndFibre}-completed`).tap();
  await readToChapter(page, 1);
  const recipe = page.getByTestId(/^recipeCard_/);
  await recipe.tap();
  await page.getByTestId('recipe_ingredient').first().tap();
  await expect(page.getByTestId('ingredient_details_screen')).toBeVisible();
  await page.getByTestId('back').last().tap();
  await expect(page.getByTestId('ingredient_details_screen')).toHaveCount(0);
  await page.getByTestId('recipe_details_screen').waitFor();
  await page.getByTestId('back').last().tap();
  await expect(page.getByTestId('recipe_details_screen')).toHaveCount(0);
  await expect(recipe).toBeVisible();
});
