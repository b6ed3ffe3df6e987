import { type Locator, type Page } from '@playwright/test';

import { expect } from './kelvo';

/** Mia's streak: days in a row with enough entries. In the evening, today counts, too. */
export const MIAS_STREAK = /[89]-Tages-Serie/;

/** The button of a category in the open editor. */
export const category = (page: Page, name: string): Locator => page.getByTestId(name);

/** Opens the editor from the tab bar and writes a note; `saveAll` stores it. */
export async function writeNote(page: Page, text: string): Promise<void> {
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'notesCategory').tap();
  await page.getByRole('textbox').last().fill(text);
}

/** Moves a slider of the open editor. `part` is the position on its track, from 0 to 1. */
export async function answer(page: Page, part: number, slider = 0): Promise<void> {
  const track = page.getByTestId('trackingSlider').nth(slider);
  const { width, height } = (await track.boundingBox()) ?? { width: 0, height: 0 };
  await track.tap({ position: { x: 16 + (width - 32) * part, y: height / 2 } });
}

/** Chooses a picture from the phone's library, for the meal that is being edited unless another `button` is given. */
export async function choosePhoto(page: Page, button = 'tracking.photo.button'): Promise<void> {
  const picture = await page.evaluate(() => document.createElement('canvas').toDataURL('image/png'));
  await page.getByTestId(button).tap();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Bibliothek' }).tap();
  const buffer = Buffer.from(picture.split(',')[1] ?? '', 'base64');
  await (await chooser).setFiles({ name: 'meal.png', mimeType: 'image/png', buffer });
  await page.getByTestId('crop_done_button').tap();
}

export async function saveAll(page: Page): Promise<void> {
  await page.getByTestId('tracking_done_button').tap();
  await expect(page.getByTestId('tracking_done_button')).toBeHidden();
}

/** Records a meal. The `foods` are the user's own ingredients, which the food database doesn't have. */
export async function recordMeal(page: Page, name: string, ...foods: string[]): Promise<void> {
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('food_name_text_input').fill(name);
  if (foods.length > 0) {
    await page.getByTestId('add_ingredients').tap();
    for (const food of foods) {
      await page.getByTestId('tracking-search-header').fill(food);
      await page.getByTestId('ingredient_list').getByText(food).tap();
    }
    await page.getByText('Sichern', { exact: true }).tap();
  }
  await saveAll(page);
}
