import { type Page } from '@playwright/test';

import { openTool } from './kelvo';

/** The id of the article that contains the food list. */
export const FOOD_LIST = 31;

export async function openFoodList(page: Page, { isFirstVisit = true } = {}): Promise<void> {
  await openTool(page, 'food_list');
  for (let step = 0; isFirstVisit && step < 4; step++) {
    await page.getByTestId('foodListIntro_button').tap();
  }
}

export const searchFood = (page: Page, name: string) => page.getByRole('textbox', { name: 'Lebensmittel suchen' }).fill(name);

/** Hides the foods with this tag, or shows them again. */
export async function chooseRestriction(page: Page, group: string, tag: string): Promise<void> {
  await page.getByRole('button', { name: 'Persönliche Ernährungseinschränkungen' }).tap();
  await page.getByTestId(`foodFilters_${group}`).tap();
  await page.getByRole('checkbox', { name: tag }).tap();
  await page.getByTestId('foodFilters_save').tap();
}
