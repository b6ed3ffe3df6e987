import { type Locator, type Page, expect, test as base } from '@playwright/test';

import { DEMO_PASSWORD, DEMO_RECOVERY_CODE } from '../server/src/accounts';
import { movePages } from './anotherHour';
import { type Backend, startBackend } from './backend';
import { makeHasty } from './hastyFinger';
import { passSuccessPictures, waitForHistory } from './pace';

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
  browser: [
    async ({ browser }, provide) => {
      const newContext = browser.newContext.bind(browser);
      // Also for the second phones that walks open by themselves.
      browser.newContext = async (options) => {
        const context = await newContext(options);
        await movePages(context);
        // For each page rather than the context, so that it also holds where a walk sets the clock.
        context.on('page', (page) => {
          waitForHistory(page);
          page.addInitScript(passSuccessPictures).catch(() => undefined);
        });
        return context;
      };
      await provide(browser);
    },
    { scope: 'worker' },
  ],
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
export { accountOf, askElsewhere, type Backend } from './backend';
export * from './badLuck';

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
