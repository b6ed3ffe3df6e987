import { type Page } from '@playwright/test';

import { chooseRestriction, FOOD_LIST, openFoodList, searchFood } from './foodList';
import { enterCredentials, expect, home, linkDevice, noteRecoveryCode, signIn, test } from './kelvo';
import { saveAll, writeNote } from './tracking';

const NOTE = 'Bauchweh nach dem Kuchen';

/** Signs in on a device that is linked to somebody else's account. */
async function takeOver(page: Page, email: string, recoveryCode?: string): Promise<void> {
  await page.reload();
  await enterCredentials(page, email);
  await expect(page.getByText(/nicht (mehr )?mit deinem Account verknüpft/)).toBeVisible();
  await page.getByTestId('loginScreen_loginButton').last().tap();
  await linkDevice(page, recoveryCode);
  await noteRecoveryCode(page);
  await expect(home(page)).toBeVisible();
}

test('two people share a tablet: neither sees nor sends the other’s journal, and an unsent note waits for its owner', async ({
  page,
  backend,
}) => {
  test.slow();
  const attempts = async () =>
    (await backend.requests('postTrackingDataPoint')).map(({ body, status }) => [(body as { text?: string }).text, status]);

  const miasCode = await signIn(page);
  await backend.forgetRequests(); // those of tests before this one
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 });
  await writeNote(page, NOTE);
  await saveAll(page);
  await expect.poll(attempts).toEqual([[NOTE, 503]]);

  await takeOver(page, 'ohne-tagebuch@kelvo.example');
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Tracke an diesem Tag')).toBeVisible(); // which an empty day says
  expect(await attempts()).toEqual([[NOTE, 503]]);

  await takeOver(page, 'mia@kelvo.example', miasCode);
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText(NOTE)).toBeVisible();
  await expect.poll(attempts).toEqual([
    [NOTE, 503],
    [NOTE, 200],
  ]);
});

test('on a shared tablet the food list is each user’s own: his ratings, and what he must avoid', async ({ page, backend }) => {
  test.slow();
  const sent = async () =>
    (await backend.requests(`food-lists/${FOOD_LIST}/config`))
      .filter(({ method }) => method === 'PATCH')
      .map(({ body, status }) => [body, status]);
  const banana = page.getByRole('button', { name: /^Banane / });
  // In the tenth week foods are reintroduced, and he may say how he tolerated them.
  const past = Array.from({ length: 9 }, () => ({ started: '2026-01-05', modulePhases: [] }));
  await page.route('**/programmes/*/state/', (route) =>
    route.fulfill({ json: { past, current: { modulePhases: [] }, hiddenArticles: [] } }),
  );

  const rolfsCode = await signIn(page, 'rolf@kelvo.example');
  await openFoodList(page);
  await page.getByTestId('foodGroup_2').tap();
  await banana.tap();
  await page.getByTestId('foodLabel_dropdown').tap();
  await page.getByTestId('foodLabel_bad').tap();
  await page.getByTestId('foodDetail_backButton').tap();
  await expect(banana).toContainText('Schlecht');
  await backend.fail({ path: `food-lists/${FOOD_LIST}/config`, status: 503 });
  await chooseRestriction(page, 'Unverträglichkeiten', 'Laktose');
  await expect.poll(sent).toEqual([[{ hiddenTags: [31] }, 503]]);

  await takeOver(page, 'jonas@kelvo.example');
  await openFoodList(page);
  await searchFood(page, 'Banane');
  await expect(banana).toContainText('100 g');
  await expect(page.getByTestId('foodList_restricted')).toHaveCount(0);
  expect(await sent()).toHaveLength(1);

  await takeOver(page, 'rolf@kelvo.example', rolfsCode);
  await expect.poll(sent).toHaveLength(2);
  await openFoodList(page, { isFirstVisit: false });
  await expect(page.getByTestId('foodList_restricted')).toBeVisible();
  await searchFood(page, 'Banane');
  await expect(banana).toContainText('Schlecht');
});
