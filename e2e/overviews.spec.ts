import { type Page } from '@playwright/test';

import { findAccessibilityFaults, injectAxe } from './accessibility';
import { type Backend, expect, signIn, test, waitForBox } from './kelvo';
import { answer, saveAll, writeNote } from './tracking';

test.use({ hasNewServer: true });

const email = 'ohne-tagebuch@kelvo.example';
test.use({ hasNewServer: true });

const journal = (page: Page) => page.getByTestId('tab_bar_stats_button').tap();
const tab = (page: Page, name: 'Tag' | 'Woche' | 'Monat') => page.getByRole('tab', { name }).tap();
const pick = (page: Page, type: string) => page.getByRole('button', { name: type, exact: true }).tap();
const stepBack = (page: Page) => page.getByRole('tablist').locator('xpath=following-sibling::*').getByRole('button').first().tap();
/** The chart whose description for screen readers matches `reading`. */
const chart = (page: Page, reading: RegExp) => page.getByRole('img', { name: reading });

async function track(page: Page, category: string, part: number): Promise<void> {
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId(category).tap();
  await answer(page, part);
  await saveAll(page);
}

async function loseConnection(page: Page, backend: Backend): Promise<void> {
  await backend.setDown(true);
  await page.context().setOffline(true);
}

test('the week’s chart follows saved and deleted entries, also offline', async ({ page, backend }) => {
  await signIn(page, email);
  await journal(page);
  await tab(page, 'Woche');
  await pick(page, 'Wasser');
  await track(page, 'waterCategory', 1);
  await expect(chart(page, /^Wasser\..* 5(,|$)/)).toBeVisible();

  await loseConnection(page, backend);
  await track(page, 'waterCategory', 2 / 5);
  await expect(chart(page, /^Wasser\..* 7(,|$)/)).toBeVisible();
  await tab(page, 'Monat');
  await expect(chart(page, /^Wasser\..* 7(,|$)/)).toBeVisible();

  await tab(page, 'Tag');
  await page.getByRole('button', { name: 'Ich habe 2 Gläser Wasser getrunken' }).tap();
  await page.getByTestId('delete-tracking-button').tap();
  await page.getByRole('button', { name: 'Löschen', exact: true }).last().tap();
  await expect(page.getByTestId('tracking_done_button')).toBeHidden();
  await tab(page, 'Woche');
  await expect(chart(page, /^Wasser\..* 5(,|$)/)).toBeVisible();
  await backend.setDown(false);
});

test('"no stool", normal and liquid stool on one day count as two bowel movements, with diarrhoea and constipation both in the middle', async ({
  page,
}) => {
  await signIn(page, email);
  for (const position of [0, 4, 7]) {
    await track(page, 'stoolCategory', (position + 1) / 8);
  }
  await journal(page);
  await tab(page, 'Woche');
  await pick(page, 'Stuhlgänge');
  await expect(chart(page, /^Stuhlgänge\..* 2(,|$)/)).toBeVisible();
  await pick(page, 'Stuhl');
  await expect(chart(page, /DURCHFALL: \S+ 49,5\. VERSTOPFUNG: \S+ 49,5$/)).toBeVisible();
});

test('a touch on a weekday opens its notes, also offline; changing the week closes them', async ({ page, backend, letTimePass }) => {
  test.slow(); // three sign-ins
  // Suppresses the notices that the program shows after some days.
  await page.route('**/programmes/user-modal/', (route) => route.fulfill({ json: {} }));
  await signIn(page, email);
  // Next Tuesday at noon, in the phone's time zone.
  const minutes = await page.evaluate(() => {
    const now = new Date();
    const noon = new Date(now.getFullYear(), now.getMonth(), now.getDate() + ((8 - now.getDay()) % 7) + 1, 12);
    return (noon.getTime() - now.getTime()) / 60_000;
  });
  await letTimePass({ minutes });
  for (const text of ['Gut geschlafen', 'Viel unterwegs']) {
    await writeNote(page, text);
    await saveAll(page);
  }
  await letTimePass({ days: 3 });
  await writeNote(page, 'Endlich Wochenende');
  await saveAll(page);
  await loseConnection(page, backend);

  await journal(page);
  await tab(page, 'Woche');
  await pick(page, 'Notizen');
  await expect(page.getByRole('button', { name: 'Dienstag: 2 Einträge' })).toBeVisible();
  const friday = page.getByRole('button', { name: 'Freitag: 1 Eintrag' });
  const { x, y, width } = await waitForBox(friday);
  const touches = await page.context().newCDPSession(page);
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + width / 2, y: y + 20 }] });
  await expect(page.getByText('NOTIZEN AM FREITAG')).toBeVisible();
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect(page.getByText('Endlich Wochenende')).toBeVisible();
  await expect(page.getByText('Gut geschlafen')).toBeHidden();
  const mark = await page.locator('polygon').boundingBox();
  expect((mark?.x ?? 0) + (mark?.width ?? 0) / 2).toBeCloseTo(x + width / 2, 0);

  await stepBack(page);
  await expect(page.getByText('NOTIZEN AM FREITAG')).toBeHidden();
  await backend.setDown(false);
});

test('the week and the month are accessible, also by keyboard', async ({ page }, testInfo) => {
  await injectAxe(page);
  await signIn(page);
  await journal(page);
  const faults: string[] = [];
  for (const [name, type] of [
    ['Woche', 'Essen und weitere Getränke'],
    ['Monat', 'Stress'],
  ] as const) {
    await tab(page, name);
    await stepBack(page); // early on a Monday, the present week is empty
    await pick(page, type);
    await expect(chart(page, /^SYMPTOMSCHWERE\..*Beschwerden/)).toBeVisible();
    faults.push(...(await findAccessibilityFaults(page, name, testInfo)));
  }
  expect(faults).toEqual([]);

  await tab(page, 'Woche');
  const day = page.getByRole('button', { name: /^\S+tag: \d+ Ein/ }).first();
  await day.press('Enter');
  const close = page.getByRole('button', { name: 'Schließen' });
  await expect(close).toBeFocused();
  await close.press('Enter');
  await expect(day).toBeFocused();
});
