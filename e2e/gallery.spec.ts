import { type Page, type TestInfo } from '@playwright/test';
import type axe from 'axe-core';

import { expect, test } from './kelvo';

/** A picture for the eye, and the faults that keep somebody out. The brand's colours are reported, not refused. */
async function faultsOf(page: Page, name: string, testInfo: TestInfo): Promise<string[]> {
  const { violations } = await page.evaluate(() =>
    (globalThis as unknown as { axe: typeof axe }).axe.run(document, { resultTypes: ['violations'] }),
  );
  // By now everything that slides in has arrived.
  await testInfo.attach(name, { body: await page.screenshot({ animations: 'disabled' }), contentType: 'image/png' });
  const isSerious = ({ impact }: axe.Result) => impact === 'serious' || impact === 'critical';
  const contrast = violations.find(({ id }) => id === 'color-contrast');
  if (contrast) {
    testInfo.annotations.push({ type: 'contrast', description: `${name}: ${contrast.nodes.length}` });
  }
  return violations
    .filter((violation) => violation !== contrast && isSerious(violation))
    .map(({ id, nodes }) => `${name}: ${id} ${nodes[0]?.html}`);
}

test('every control fits the narrowest phone, and everybody can use it', async ({ page }, testInfo) => {
  test.setTimeout(180_000);
  await page.addInitScript({ path: require.resolve('axe-core/axe.min.js') });
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/?gallery');
  await page.getByTestId('gallery_list').waitFor();
  const names = await page.getByTestId('gallery_page').allTextContents();
  expect(names.length).toBeGreaterThan(20);

  const faults: string[] = [];
  for (const name of names) {
    await page.goto(`/?gallery=${name}`);
    await page.getByTestId(`gallery_${name}`).waitFor();
    faults.push(...(await faultsOf(page, name, testInfo)));
    const isTooWide = await page.locator('#root').evaluate((root) => root.scrollWidth > root.clientWidth);
    expect(isTooWide, `${name} is wider than the screen`).toBe(false);

    const opener = page.getByTestId('gallery_open').first();
    if (await opener.isVisible()) {
      await opener.tap();
      // A layer is a dialog once it has faded in.
      await expect(page.locator('[aria-modal=true]:not([role])')).toHaveCount(0);
      faults.push(...(await faultsOf(page, `${name}, open`, testInfo)));
    }
  }
  expect(faults).toEqual([]);
});

test('the controls answer to fingers, keys and the back button', async ({ page }) => {
  await page.goto('/?gallery=controls');
  const slider = page.getByRole('slider', { name: 'Bauchweh' });
  const { width = 0, height = 0 } = (await slider.boundingBox()) ?? {};
  await slider.tap({ position: { x: width - 16, y: height / 2 } });
  await expect(slider).toHaveAttribute('aria-valuenow', '5');
  await slider.press('ArrowLeft');
  await expect(slider).toHaveAttribute('aria-valuenow', '4');
  await page.getByText('Tropfen').tap();
  await expect(page.getByRole('slider', { name: 'Einheit' })).toHaveAttribute('aria-valuetext', 'Tropfen');

  await page.goto('/?gallery=sheet');
  await page.getByTestId('gallery_open').tap();
  await expect(page.getByRole('dialog', { name: 'Filter' })).toBeVisible();
  await page.evaluate(() => {
    history.back();
  });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByTestId('gallery_sheet')).toBeVisible();

  await page.goto('/?gallery=toasts');
  await page.getByTestId('gallery_open').tap();
  await page.touchscreen.tap(24, 30); // the toast, and below it the header's back button
  await expect(page.getByTestId('toast')).toHaveCount(0);
  await expect(page.getByTestId('gallery_toasts')).toBeVisible();
  await page.touchscreen.tap(44, 44); // beside the small arrow, but near enough for a finger
  await expect(page.getByTestId('gallery_list')).toBeVisible();
});
