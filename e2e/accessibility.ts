import { type Page, type TestInfo } from '@playwright/test';
import type axe from 'axe-core';

import { expect } from './kelvo';

/** Before the page is opened: `faultsOf` needs it. */
export const checksAccess = (page: Page) => page.addInitScript({ path: require.resolve('axe-core/axe.min.js') });

/** A picture for the eye, and the faults that keep somebody out. The brand's colours are reported, not refused. */
export async function faultsOf(page: Page, name: string, testInfo: TestInfo, besides: string[] = []): Promise<string[]> {
  // A layer is a dialog once it has faded in.
  await expect(page.locator('[aria-modal=true]:not([role])')).toHaveCount(0);
  const { violations } = await page.evaluate(
    (exclude) => (globalThis as unknown as { axe: typeof axe }).axe.run({ exclude }, { resultTypes: ['violations'] }),
    besides,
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

/** Before the page is opened: the smallest phone that many have, ready for `faultsOf`. */
export async function onSmallPhone(page: Page, language: string): Promise<void> {
  await page.setViewportSize({ width: 360, height: 640 });
  await checksAccess(page);
  if (language === 'en') {
    await speakEnglish(page);
  }
}

/** Nothing lies beside the screen. */
export async function expectToFit(page: Page, name: string): Promise<void> {
  const isTooWide = () => page.locator('#root').evaluate((root) => root.scrollWidth > root.clientWidth);
  // A page that slides in begins beside it, and takes its time on a busy machine.
  await expect.poll(isTooWide, `${name} is wider than the screen`).toBe(false);
}

/** Before the page is opened: as if the app's makers had chosen English for those who never chose a language. */
export async function speakEnglish(page: Page): Promise<void> {
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(/('defaultLanguage',\s*')de'/, "$1en'") });
  });
}
