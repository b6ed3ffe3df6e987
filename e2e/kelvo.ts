import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { type BrowserContext, type Locator, type Page, type Route, expect, test as base } from '@playwright/test';

import { DEMO_PASSWORD, DEMO_RECOVERY_CODE } from '../server/src/accounts';
import { type Message } from '../server/src/inbox/messages';
import { type ReceivedRequest } from '../server/src/testControls';
import { makeHasty } from './hastyFinger';

export interface Backend {
  url: string;
  mailsTo(address: string): Promise<Message[]>;
  /** What the server was asked in this test, since the last `forgetRequests`. */
  requests(pathPart?: string): Promise<ReceivedRequest[]>;
  forgetRequests(): Promise<void>;
  setDown(isDown: boolean): Promise<void>;
  /** Answers how far the server's clock is ahead now. */
  advanceClock(milliseconds: number): Promise<number>;
  /** The next requests to this path get this answer; status 0 is none at all. */
  fail(failure: { path: string; status?: number; body?: object; times?: number }): Promise<void>;
  /** What was to fail works again, as it does for each new test. */
  recover(): Promise<void>;
}

const root = path.resolve(__dirname, '..');

async function startBackend(): Promise<Backend & { stop: () => Promise<void> }> {
  const child = spawn(path.join(root, 'node_modules/.bin/tsx'), ['e2e/startBackend.mts'], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = (await once(child.stdout, 'data')) as [Buffer];
  const url = line.toString().trim();
  const post = (name: string, body: object) =>
    fetch(`${url}/test/${name}`, { method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } });
  return {
    url,
    mailsTo: async (address) => (await fetch(`${url}/inbox/messages.json?to=${encodeURIComponent(address)}`)).json() as Promise<Message[]>,
    requests: async (part = '') => (await fetch(`${url}/test/requests?path=${part}`)).json() as Promise<ReceivedRequest[]>,
    forgetRequests: async () => {
      await fetch(`${url}/test/requests`, { method: 'DELETE' });
    },
    setDown: async (down) => {
      await post('down', { down });
    },
    advanceClock: async (advance) => ((await (await post('clock', { advance })).json()) as { ahead: number }).ahead,
    fail: async (failure) => {
      await post('fail', failure);
    },
    recover: async () => {
      await post('down', { down: false });
      await fetch(`${url}/test/fail`, { method: 'DELETE' });
    },
    stop: async () => {
      child.kill();
      await once(child, 'exit');
    },
  };
}

interface Duration {
  days?: number;
  hours?: number;
  minutes?: number;
}

interface Options {
  /** Nobody has written for the demo accounts before this test, so that it can count on what they hold. */
  hasNewServer: boolean;
}

interface Clocks {
  /**
   * The user closes the app and comes back after this time, for the server as well. Most have to sign in again then; that is
   * done here, and the app is open at its home.
   */
  letTimePass(duration: Duration, password?: string): Promise<void>;
}

/** The Home tab's button. */
export const home = (page: Page): Locator => page.getByTestId('tab_bar_dashboard_button');

/** What announces an achievement. A walk that wants to see it calls `page.removeLocatorHandler` with it first. */
export const congratulation = (page: Page): Locator =>
  page.getByTestId('in_app_alert').filter({ hasText: /Du hast .+ (erreicht|hinzugefügt)!|You (took|added|earned|have achieved) / });

/** Until somebody is at Home, each success is shown to him for two seconds. Nearly every walk begins so, and none looks at it. */
function passSuccessPictures(): void {
  const start = window.setTimeout.bind(window);
  const isHome = () => document.querySelector('[data-testid=tab_bar_dashboard_button]');
  const startSooner = (act: () => void, wait?: number, ...values: []) => start(act, wait === 2000 && !isHome() ? 50 : wait, ...values);
  window.setTimeout = Object.assign(startSooner, window.setTimeout);
}

/**
 * When a dialog has closed, the app puts the browser's history right, a moment later. No finger is quick enough to go back before
 * that, but a walk is: the two moves would cross, and one never end.
 */
function waitForHistory(page: Page): void {
  const rests = () =>
    page
      .evaluate(async () => {
        const place = () => (history.state as { level?: number } | null)?.level;
        for (let before, still = 0; still < 3; before = place()) {
          await new Promise((resolve) => {
            setTimeout(resolve, 40);
          });
          still = place() === before ? still + 1 : 0;
        }
      })
      .catch(() => undefined);
  const { goBack, goto } = page;
  page.goBack = async (...how) => {
    await rests();
    return goBack.apply(page, how);
  };
  page.goto = async (...where) => {
    if (page.url().startsWith('http')) {
      await rests();
    }
    return goto.apply(page, where);
  };
}

/** Each worker talks to a backend of its own, so that a test may switch it off. */
export const test = base.extend<Clocks & Options & { cleanBackend: void }, { backend: Backend & { renew: () => Promise<void> } }>({
  backend: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const backend = await startBackend();
      const renew = async () => {
        await backend.stop();
        Object.assign(backend, await startBackend());
      };
      await provide(Object.assign(backend, { renew }));
      await backend.stop();
    },
    { scope: 'worker' },
  ],
  context: async ({ context }, provide) => {
    // For each page rather than the context, so that it also holds where a walk sets the clock.
    context.on('page', (page) => {
      waitForHistory(page);
      page.addInitScript(passSuccessPictures).catch(() => undefined);
    });
    await provide(context);
  },
  page: async ({ page }, provide) => {
    // Who writes his journal is congratulated now and then. He taps it away when he goes on.
    const tapAway = (alert: Locator) => alert.tap({ timeout: 500 }).catch(() => undefined);
    await page.addLocatorHandler(congratulation(page), (alert) => tapAway(alert).then(() => undefined), { noWaitAfter: true });
    if (process.env.HASTY) {
      makeHasty(page);
    }
    await provide(page);
  },
  letTimePass: async ({ page, backend }, provide) => {
    const serverTime = async (advance: number) => Date.now() + (await backend.advanceClock(advance));
    await page.clock.install({ time: await serverTime(0) });
    await provide(async ({ days = 0, hours = 0, minutes = 0 }, password = DEMO_PASSWORD) => {
      // Closed first: an app that is still open could be signing itself out when it is opened again.
      await page.goto('about:blank');
      await page.clock.setSystemTime(await serverTime(((days * 24 + hours) * 60 + minutes) * 60_000));
      await page.goto('/');
      const passwordField = page.getByTestId('loginScreen_passwordTextInput');
      const start = home(page).or(page.getByTestId('sham_app_dashboard'));
      await passwordField.or(start).waitFor();
      if (await passwordField.isVisible()) {
        await passwordField.fill(password);
        await page.getByTestId('loginScreen_loginButton').tap();
        await start.waitFor();
      }
    });
    // The next test shall find neither a server that lives in the future nor accounts that come from there.
    await backend.renew();
  },
  cleanBackend: [
    async ({ backend }, provide) => {
      await provide();
      await backend.recover();
      await backend.forgetRequests();
    },
    { auto: true },
  ],
  hasNewServer: [false, { option: true }],
  baseURL: async ({ backend, hasNewServer }, provide) => {
    if (hasNewServer) {
      await backend.renew();
    }
    await provide(backend.url);
  },
});

export { expect };

/** Fills in the sign-in form that is open, and sends it. */
export async function enterCredentials(page: Page, email: string, password = DEMO_PASSWORD): Promise<void> {
  await page.getByTestId('loginScreen_emailTextInput').fill(email);
  await page.getByTestId('loginScreen_passwordTextInput').fill(password);
  await page.getByTestId('loginScreen_loginButton').tap();
}

/** Opens the sign-in of a fresh browser, and sends it. */
export async function startSignIn(page: Page, email: string, password = DEMO_PASSWORD): Promise<void> {
  await page.goto('/');
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await enterCredentials(page, email, password);
}

/** Links this browser to a demo account that belongs to another device; the password has been entered. */
export async function linkDevice(page: Page, recoveryCode = DEMO_RECOVERY_CODE): Promise<void> {
  await page.getByTestId('loginInfoScreen_continueButton').tap();
  await page.getByTestId('codeEntryRecoveryScreen_codeInput').fill(recoveryCode);
  await page.getByTestId('codeEntryRecoveryScreen_continueButton').tap();
}

/** Leaves the screen with the new recovery code. */
export async function noteRecoveryCode(page: Page): Promise<string> {
  const card = page.getByTestId('recoveryCodeLoginScreen_copyRecoveryCodeButton');
  await page.getByTestId('recoveryCodeLoginScreen_informedCheckBox').tap();
  const code = await card.innerText();
  await page.getByTestId('recoveryCodeLoginScreen_continueButton').tap();
  return code;
}

/** Signs a demo account in on a fresh browser, whatever the app shows then. Gives the next recovery code. */
export async function passSignIn(page: Page, email: string): Promise<string> {
  await startSignIn(page, email);
  await linkDevice(page);
  return noteRecoveryCode(page);
}

/** The same for those who get to the Home tab. Study members of the control group have none. */
export async function signIn(page: Page, email = 'mia@kelvo.example'): Promise<string> {
  const nextCode = await passSignIn(page, email);
  await home(page).waitFor();
  return nextCode;
}

/** Asks the server as another device of the signed-in user would: the app doesn't know of it. */
export async function askElsewhere(backend: Backend, path: string, method = 'GET', body?: object): Promise<Response> {
  const asked = (await backend.requests('/v4/auth/metadata/')).findLast(({ headers }) => headers['access-token']);
  const headers = { 'Access-Token': asked?.headers['access-token'] ?? '', 'Content-Type': 'application/json' };
  return fetch(`${backend.url}/api/${path}`, { method, headers, body: JSON.stringify(body) });
}

/** The account as the server has it. */
export const accountOf = async (backend: Backend) =>
  (await (await askElsewhere(backend, 'v4/auth/metadata/')).json()) as Record<string, unknown>;

/** What the app asks for at this address waits until the returned function is called. */
export async function holdRequests(page: Page, url: string | RegExp): Promise<() => void> {
  let letGo = () => undefined as void;
  const areFree = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(url, async (route) => {
    await areFree;
    await route.continue();
  });
  return letGo;
}

/** Where a finger touches it. What slides in has no place yet, and what has just appeared takes no touches: this waits for both. */
export async function placeOf(target: Locator) {
  await target.tap({ trial: true });
  return (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
}

/** A hasty finger taps again before its owner sees what the first tap did. */
export async function tapTwice(target: Locator): Promise<void> {
  const page = target.page();
  const { x, y, width, height } = await placeOf(target);
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await page.waitForTimeout(100);
  await tap();
}

/** The server does what the next request to this address asks, and its answer never arrives. */
export async function loseAnswer(page: Page, url: string): Promise<void> {
  const lose = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route(url, lose, { times: 1 });
}

/** The user closes the app, and opens it again. */
export async function reopen(page: Page, context: BrowserContext): Promise<Page> {
  await page.close();
  const next = await context.newPage();
  await next.goto('/');
  return next;
}

/** The user goes to another app and comes back. */
export async function comeBack(page: Page): Promise<void> {
  await page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

/** Home and the program have one each. */
const toolkit = (page: Page): Locator => page.getByTestId('toolkit_button').filter({ visible: true });

/** An alert that comes down at the same moment takes the tap. */
export async function openToolkit(page: Page): Promise<void> {
  const panel = page.getByTestId('toolkit_panel').filter({ visible: true });
  await expect(async () => {
    await toolkit(page).tap();
    await expect(panel).toBeVisible({ timeout: 3000 });
  }).toPass();
}

/** Opens a page of the tool kit. */
export async function openTool(
  page: Page,
  tool: 'library' | 'food_list' | 'goals' | 'symptom_checker' | 'disease_monitoring' | 'questionnaire_result',
): Promise<void> {
  // An alert would be tapped away where the tool kit's button lies, and close it. Left alone, it goes by itself.
  await page.removeLocatorHandler(congratulation(page));
  await page.getByTestId('tab_bar_programs_button').tap();
  // Until the tab has changed, the tool kit in sight is still Home's.
  await page.locator('[data-testid=tab_bar_programs_button][aria-current=page]').waitFor();
  await openToolkit(page);
  await page.getByTestId(`open_${tool}`).tap();
}

export const openChat = (page: Page): Promise<void> => page.getByTestId('dashboard_chat_button').tap();

/** From the Home tab to the profile, and on to what one of its rows opens. */
export async function openProfile(page: Page, row?: string): Promise<void> {
  await page.getByTestId('dashboard_profile_button').tap();
  await (row ? page.getByTestId(`profile_${row}`).tap() : page.getByTestId('profile').waitFor());
}

/** From the Home tab to the page that offers the therapy report. */
export const openTherapyReport = (page: Page): Promise<void> => page.getByTestId('therapy_report_button').tap();

/** From the Home tab to what a row of the menu "More" opens. */
export async function openMore(page: Page, row: string): Promise<void> {
  await openProfile(page, 'More');
  await page.getByTestId(`more_${row}`).tap();
}

/** From the Home tab to the page on which fingers and health IDs are managed. */
export const openLoginOptions = (page: Page): Promise<void> => openProfile(page, 'OtherLoginOptionsScreen');
