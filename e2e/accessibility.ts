import { type Page, type TestInfo } from '@playwright/test';
import type axe from 'axe-core';

import { expect } from './kelvo';

/** Loads axe-core, which `findAccessibilityFaults` needs. Call it before the page is opened. */
export const injectAxe = (page: Page) => page.addInitScript({ path: require.resolve('axe-core/axe.min.js') });

const runAxe = async (page: Page, exclude: string[]): Promise<axe.Result[]> => {
  // A layer gets the role of a dialog only once it has faded in.
  await expect(page.locator('[aria-modal=true]:not([role])')).toHaveCount(0);
  const { violations } = await page.evaluate(
    (besides) => (globalThis as unknown as { axe: typeof axe }).axe.run({ exclude: besides }, { resultTypes: ['violations'] }),
    exclude,
  );
  return violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
};

/** All serious accessibility faults. Those of low contrast are listed with the colours and the text. */
export async function findAllAccessibilityFaults(page: Page): Promise<string[]> {
  const violations = await runAxe(page, []);
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ any, html }) => {
      const { fgColor, bgColor, contrastRatio } = (any[0]?.data ?? {}) as Record<string, unknown>;
      const colors = id === 'color-contrast' ? `${String(fgColor)} on ${String(bgColor)} ${String(contrastRatio)}:1 ` : '';
      return `${id}: ${colors}${colors ? html.replaceAll(/<[^>]*>/g, '') : html.slice(0, 200)}`;
    }),
  );
}

/** The labels that a screen reader speaks for the visible controls and pictures. */
export const listScreenReaderLabels = (page: Page): Promise<string[]> =>
  page.evaluate(() => [
    ...new Set(
      [...document.querySelectorAll('#root [aria-label]')]
        .filter((element) => element.checkVisibility() && !element.closest('[aria-hidden=true]'))
        .map((element) => element.getAttribute('aria-label') ?? '')
        .filter((name) => /[a-z]{2}/i.test(name)),
    ),
  ]);

/** Recognises labels that were written for tests, such as "login screen login button". Screen readers add "button" themselves. */
const isForTests = (name: string) => /\b(button|screen|input|checkbox)\b/i.test(name) || /^[a-z]{2,}[A-Z_]/.test(name);

/** Attaches a screenshot, and returns the faults that lock people out. Low contrast is only noted: it lies in the brand's colours. */
export async function findAccessibilityFaults(page: Page, name: string, testInfo: TestInfo, besides: string[] = []): Promise<string[]> {
  const violations = await runAxe(page, besides);
  // By now everything that slides in has arrived.
  await testInfo.attach(name, { body: await page.screenshot({ animations: 'disabled' }), contentType: 'image/png' });
  const contrast = violations.find(({ id }) => id === 'color-contrast');
  if (contrast) {
    testInfo.annotations.push({ type: 'contrast', description: `${name}: ${contrast.nodes.length}` });
  }
  return [
    ...violations.filter((violation) => violation !== contrast).map(({ id, nodes }) => `${name}: ${id} ${nodes[0]?.html}`),
    ...(await listScreenReaderLabels(page)).filter(isForTests).map((spoken) => `${name}: a screen reader says "${spoken}"`),
  ];
}

/**
 * Gives the page the size of a small but common phone, and prepares it for `findAccessibilityFaults`. Call it before the page is opened.
 */
export async function emulateSmallPhone(page: Page, language: string): Promise<void> {
  await page.setViewportSize({ width: 360, height: 640 });
  await injectAxe(page);
  if (language === 'en') {
    await makeEnglishDefault(page);
  }
}

/** Expects the page to be no wider than the screen. */
export async function expectToFit(page: Page, name: string): Promise<void> {
  const isTooWide = () => page.locator('#root').evaluate((root) => root.scrollWidth > root.clientWidth);
  // A page that slides in starts beside the screen, and takes longer on a busy machine.
  await expect.poll(isTooWide, `${name} is wider than the screen`).toBe(false);
}

/** Makes English the default language by patching the app's scripts. Call it before the page is opened. */
export async function makeEnglishDefault(page: Page): Promise<void> {
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(/('defaultLanguage',\s*')de'/, "$1en'") });
  });
}
