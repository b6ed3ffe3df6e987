import { emulateSmallPhone, expectToFit, findAccessibilityFaults } from './accessibility';
import { expect, holdRequests, signIn, test } from './kelvo';

for (const language of ['de', 'en']) {
  test(`the pages of recipes and foods fit a small phone and are accessible (${language})`, async ({ page }, testInfo) => {
    test.slow();
    await emulateSmallPhone(page, language);
    await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: { showIntroToFiltersModal: true } }));
    const faults: string[] = [];
    const check = async (testID: string, pageBelow = 'none') => {
      await page.getByTestId(testID).last().waitFor();
      await expect(page.getByTestId(pageBelow)).toBeHidden(); // the new page has slid in
      faults.push(...(await findAccessibilityFaults(page, testID, testInfo)));
      await expectToFit(page, testID);
    };
    await signIn(page);
    await expect(page.locator('html')).toHaveAttribute('lang', language);

    await page.getByTestId('tab_bar_recipes_button').tap();
    await check('recipeModals_afterT0Questionnaire');
    await page.getByTestId('recipeModals_afterT0Questionnaire').tap();
    await check('recipe_card');
    await page.getByTestId('recipesFavorites').tap();
    await check('favorite_list_screen', 'recipe_list_screen');
    await page.getByTestId('recipesFilters').last().tap();
    await page.getByTestId('recipe_filters_Preparation time').tap();
    await page.getByTestId('recipe_filters_Allergies').tap();
    await check('recipe_filters_screen', 'favorite_list_screen');
    await page.getByTestId('recipe_filter_locked').tap();
    await check('recipeModals_filterReminder');
    await page.getByTestId('recipeModals_filterReminder').tap();
    await page.getByTestId('recipeFilters_cancel').tap();
    await page.getByTestId('back').tap();
    await page.getByTestId('recipe_card').first().tap();
    await check('recipe_details_screen', 'recipe_list_screen');
    await page.getByTestId('recipe_ingredient').first().tap();
    await check('ingredient_details_screen', 'recipe_details_screen');
    await page.getByTestId('ingredient_food_list').tap();
    await check('food_list_view', 'ingredient_details_screen');
    await page.getByTestId('food_list_item').first().tap();
    await check('food_item_detail', 'food_list_view');
    expect(faults).toEqual([]);
  });
}

test('recipe cards keep their places when the pictures have loaded', async ({ page }) => {
  await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: {} }));
  const release = await holdRequests(page, '**/image/upload/**');
  await signIn(page);
  await page.getByTestId('tab_bar_recipes_button').tap();
  const list = page.getByTestId('recipe_list');
  await expect(list.getByTestId('recipe_card').last()).toBeAttached();
  await expect(page.getByTestId('recipes_loading')).toHaveCount(0);
  const places = () =>
    list.evaluate((element) => [...element.querySelectorAll('[data-testid=recipe_card]')].map((card) => card.getBoundingClientRect().top));
  const before = await places();
  release();
  const pictures = list.locator('img[src*="/image/upload/"]');
  await expect.poll(() => pictures.first().evaluate((picture) => (picture as HTMLImageElement).naturalWidth)).toBeGreaterThan(0);
  expect(await places()).toEqual(before);
});
