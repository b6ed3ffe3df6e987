// Takes a screenshot of every route, so that the effects of a change of design can be seen at a glance.
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { type Page } from '@playwright/test';

import { findAllAccessibilityFaults, injectAxe, listScreenReaderLabels, makeEnglishDefault } from '../accessibility';
import { DEMO_PASSWORD } from '../../server/src/accounts';
import { home, passSignIn, test } from '../kelvo';
import { hasAppCrashed, openRoute, routesOf } from './appNavigation';
import { writeContactSheet } from './contactSheet';
import { findVisualFaults } from './look';
import { routeParams, without } from './routes';

const folder = path.resolve(__dirname, '../../test-results/routes');
const sizes = {
  small: { width: 320, height: 568 },
  usual: { width: 390, height: 844 },
  /** The usual phone at a browser zoom of 200 %. */
  zoomed: { width: 195, height: 422 },
  /** A phone with the largest font size that the app allows. */
  large: { width: 375, height: 667 },
};
const enlargeTexts = () =>
  addEventListener('DOMContentLoaded', () => {
    document.documentElement.style.fontSize = '150%';
  });
const tabs = ['DashboardStack', 'TrackingOverviewsStack', 'RecipeStack', 'ProgramV2'];

interface Picture {
  name: string;
  route: string;
  params?: object;
}

/** The pages to photograph for each user. Every user sees pages that the ones before don't. `newcomer` isn't signed in. */
const people: Record<string, (routes: string[]) => Picture[]> = {
  newcomer: (routes) => routes.map((route) => ({ name: route, route })),
  mia: (routes) => [
    ...tabs.map((screen) => ({ name: screen, route: 'TabNavigator', params: { screen } })),
    ...routes.filter((route) => !/^(TabNavigator|DiseaseMonitoring.*|FlareUp.*)$/.test(route)).map((route) => ({ name: route, route })),
  ],
  ute: (routes) => [
    ...tabs.map((screen) => ({ name: screen, route: 'TabNavigator', params: { screen } })),
    ...routes.filter((route) => /^(DiseaseMonitoring|FlareUp)/.test(route)).map((route) => ({ name: route, route })),
  ],
  konrad: (routes) => routes.map((route) => ({ name: route, route })),
};

/** Takes a screenshot once nothing moves any more, or after three seconds, because some pages never stop moving. */
async function atRest(page: Page): Promise<Buffer> {
  let last = await page.screenshot();
  for (let looks = 0; looks < 12; looks += 1) {
    await page.waitForTimeout(250);
    const next = await page.screenshot();
    if (next.equals(last)) {
      break;
    }
    last = next;
  }
  return last;
}

/** Opens the app and signs this user in, whether or not the device is already linked to the account. */
async function open(page: Page, who: string): Promise<void> {
  await page.goto('/');
  const start = home(page).or(page.getByTestId('sham_app_dashboard'));
  const password = page.getByTestId('loginScreen_passwordTextInput');
  const welcome = page.getByTestId('welcomeScreen_loginButton');
  await password.or(welcome).first().waitFor();
  if (who === 'newcomer') {
    return;
  }
  if (await welcome.isVisible()) {
    await passSignIn(page, `${who}@kelvo.example`);
  } else {
    await password.fill(DEMO_PASSWORD);
    await page.getByTestId('loginScreen_loginButton').tap();
  }
  await start.waitFor();
}

/** Closes the notices that a page shows only once. They would cover all later pages. */
async function readNotices(page: Page, start: string): Promise<void> {
  await openRoute(page, start);
  const notice = page.getByRole('dialog').filter({ visible: true });
  // Some notices have several pages, and each page ignores taps for a moment.
  for (let taps = 0; taps < 8 && (await notice.count()) > 0; taps += 1) {
    const button = notice.last().getByRole('button').last();
    await button.tap({ timeout: 2000 }).catch(() => undefined);
    await page.waitForTimeout(400);
  }
}

async function photograph(page: Page, who: string, target: string): Promise<void> {
  mkdirSync(target, { recursive: true });
  const faults: string[] = [];
  const spoken: Record<string, string[]> = {};
  const routes = await routesOf(page);
  for (const { name, route, params = routeParams[route] } of people[who]?.(routes) ?? []) {
    if (without[route]) {
      continue;
    }
    await openRoute(page, route, params);
    writeFileSync(path.join(target, `${who}-${name}.png`), await atRest(page));
    const seen = [...(await findAllAccessibilityFaults(page)), ...(await findVisualFaults(page))];
    faults.push(...seen.map((fault) => `${name}: ${fault}`));
    spoken[name] = await listScreenReaderLabels(page);
    const hasEnded = await hasAppCrashed(page);
    if (hasEnded) {
      faults.push(`${name}: the app ended`);
    }
    // A step of the sign-up that is opened too early fails, and its error would still show on the next page.
    await (hasEnded || who === 'newcomer' ? open(page, who) : readNotices(page, routes[0] ?? ''));
  }
  writeFileSync(path.join(target, `${who}.txt`), faults.join('\n'));
  writeFileSync(path.join(target, `${who}.json`), JSON.stringify(spoken, null, 1));
}

test.afterAll(() => {
  console.log(writeContactSheet(folder));
});

for (const [size, viewport] of Object.entries(sizes)) {
  for (const language of ['de', 'en']) {
    for (const who of Object.keys(people)) {
      test(`${size}, ${language}, ${who}`, async ({ page }) => {
        test.setTimeout(900_000);
        await page.setViewportSize(viewport);
        if (size === 'large') {
          await page.addInitScript(enlargeTexts);
        }
        await injectAxe(page);
        if (language === 'en') {
          await makeEnglishDefault(page);
        }
        await open(page, who);
        await photograph(page, who, path.join(folder, `${size}-${language}`));
      });
    }
  }
}
