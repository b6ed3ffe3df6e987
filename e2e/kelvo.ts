import { type Locator, type Page, expect, test as base } from '@playwright/test';

import { DEMO_PASSWORD, DEMO_RECOVERY_CODE } from '../server/src/accounts';
import { movePageClocks } from './anotherHour';
import { type Backend, startBackend } from './backend';
import { makeHasty } from './hastyFinger';
import { patchNavigation, shortenSuccessScreens } from './pace';

interface Duration {
  days?: number;
  hours?: number;
  minutes?: number;
}

interface Options {
  /** Gives each test a new server, so that the demo accounts hold only their initial data. */
  hasNewServer: boolean;
}

interface Clocks {
  /**
   * Closes the app, moves the clocks of browser and server forward, and opens the app again. Signs the user in where the app asks for the
   * password, and resolves when the start page is open.
   */
  letTimePass(duration: Duration, password?: string): Promise<void>;
}

/** The Home tab's button. */
export const home = (page: Page): Locator => page.getByTestId('tab_bar_dashboard_button');

/** The alert about an achievement. The `page` fixture closes it; `page.removeLocatorHandler(congratulation(page))` prevents that. */
export const congratulation = (page: Page): Locator =>
  page.getByTestId('in_app_alert').filter({ hasText: /Du hast .+ (erreicht|hinzugefügt)!|You (took|added|earned|have achieved) / });

/** Each worker has its own backend, so that a test can shut it down without disturbing the others. */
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
      // Patched in the browser, so that it also applies to contexts that tests create themselves, such as a second phone.
      browser.newContext = async (options) => {
        const context = await newContext(options);
        await movePageClocks(context);
        // Added to each page, not to the context: there, a test's fake clock would replace the patched `setTimeout`.
        context.on('page', (page) => {
          patchNavigation(page);
          page.addInitScript(shortenSuccessScreens).catch(() => undefined);
        });
        return context;
      };
      await provide(browser);
    },
    { scope: 'worker' },
  ],
  page: async ({ page }, provide) => {
    // Journal entries now and then bring up the alert about an achievement. It would cover what a test wants to tap.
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
      // Leave the app first: the jump of the clock could start the automatic sign-out, which would disturb the next start.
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
    // The next test needs a server whose clock is not ahead, and accounts without data from the future.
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
export { type Backend, fetchAccount, requestFromOtherDevice } from './backend';
export * from './badLuck';

/** Fills in the sign-in form that is open, and sends it. */
export async function enterCredentials(page: Page, email: string, password = DEMO_PASSWORD): Promise<void> {
  await page.getByTestId('loginScreen_emailTextInput').fill(email);
  await page.getByTestId('loginScreen_passwordTextInput').fill(password);
  await page.getByTestId('loginScreen_loginButton').tap();
}

/** Opens the sign-in form in a fresh browser, fills it in and sends it. */
export async function startSignIn(page: Page, email: string, password = DEMO_PASSWORD): Promise<void> {
  await page.goto('/');
  await page.getByTestId('welcomeScreen_loginButton').tap();
  await enterCredentials(page, email, password);
}

/** Links this browser to a demo account that belongs to another device. Call it once the password has been entered. */
export async function linkDevice(page: Page, recoveryCode = DEMO_RECOVERY_CODE): Promise<void> {
  await page.getByTestId('loginInfoScreen_continueButton').tap();
  await page.getByTestId('codeEntryRecoveryScreen_codeInput').fill(recoveryCode);
  await page.getByTestId('codeEntryRecoveryScreen_continueButton').tap();
}

/** Confirms the screen with the new recovery code, and returns the code. */
export async function noteRecoveryCode(page: Page): Promise<string> {
  const card = page.getByTestId('recoveryCodeLoginScreen_copyRecoveryCodeButton');
  await page.getByTestId('recoveryCodeLoginScreen_informedCheckBox').tap();
  const code = await card.innerText();
  await page.getByTestId('recoveryCodeLoginScreen_continueButton').tap();
  return code;
}

/** Signs a demo account in on a fresh browser, whatever page opens then. Returns the next recovery code. */
export async function passSignIn(page: Page, email: string): Promise<string> {
  await startSignIn(page, email);
  await linkDevice(page);
  return noteRecoveryCode(page);
}

/** Like `passSignIn`, but waits for the Home tab. Study members of the control group have none. */
export async function signIn(page: Page, email = 'mia@kelvo.example'): Promise<string> {
  const nextCode = await passSignIn(page, email);
  await home(page).waitFor();
  return nextCode;
}

/** The visible button of the tool kit: Home and the program have one each. */
const toolkit = (page: Page): Locator => page.getByTestId('toolkit_button').filter({ visible: true });

/** Taps until the tool kit is open: an alert that slides in at the same moment can catch the first tap. */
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
  // The tap that closes an alert could hit the tool kit's button below it, and close the tool kit. Alerts disappear by themselves.
  await page.removeLocatorHandler(congratulation(page));
  await page.getByTestId('tab_bar_programs_button').tap();
  // Until the tab has changed, the visible tool kit is still Home's.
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

/** From the Home tab to the page that manages the fingerprint sign-in and the health IDs. */
export const openLoginOptions = (page: Page): Promise<void> => openProfile(page, 'OtherLoginOptionsScreen');
