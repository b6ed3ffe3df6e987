import { type Locator, type Page } from '@playwright/test';

import { expect, openTool } from './kelvo';

/** The ids of the articles that tests open. */
export const articles = { digestion: 1, doctorVisit: 5, waterAndFibre: 10, videoWithBreath: 23, bodyJourney: 28 };

/** Opens an article from the program's library. */
export async function openArticle(page: Page, id: number): Promise<void> {
  await openTool(page, 'library');
  await libraryCard(page, id).tap();
}

export const libraryCard = (page: Page, id: number): Locator => page.getByTestId('library').getByTestId(`article-card-${id}`);

export const chapter = (page: Page, index: number): Locator => page.getByTestId(`articleSlide_${index}`);

/** Goes from this chapter to the next, and waits until that has slid in. */
export async function turnPage(page: Page, index: number): Promise<void> {
  const progress = page.getByRole('progressbar', { name: 'Fortschritt' });
  const before = (await progress.getAttribute('aria-valuenow')) ?? '';
  await chapter(page, index)
    .getByTestId(/^(articleNext|next)Button$/)
    .tap();
  await expect(progress).not.toHaveAttribute('aria-valuenow', before);
}

/** From the intro to this chapter. */
export async function readToChapter(page: Page, index: number): Promise<void> {
  await page.getByTestId('articleIntroButton').tap();
  for (let read = 0; read < index; read++) {
    await turnPage(page, read);
  }
}
