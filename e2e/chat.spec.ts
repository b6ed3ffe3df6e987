import { type BrowserContext, type Page } from '@playwright/test';

import { findAccessibilityFaults, injectAxe } from './accessibility';
import { expect, openChat, sendToBackground, sendToBackgroundAndBack, signIn, test } from './kelvo';
import { keepNotifications, shown, tapNotification, tapNotificationAndSignIn, withNotifications } from './phoneNotifications';

test.use(withNotifications);
test.beforeEach(({ page }) => keepNotifications(page));

/** Opens the support team's page at the chat with this user. */
async function supportFor(context: BrowserContext, name: string) {
  const page = await context.newPage();
  await page.goto('/support');
  await page.getByRole('link', { name }).click();
  return {
    messages: page.getByRole('article'),
    async write(text: string) {
      await page.getByLabel('Antwort').fill(text);
      await page.getByRole('button', { name: 'Senden' }).click();
      await expect(page.getByRole('article').last()).toContainText(text);
    },
  };
}

async function send(page: Page, text: string): Promise<void> {
  await page.getByTestId('chatInput').fill(text);
  await page.getByTestId('chatSendBtn').tap();
}

test('a question reaches the support team; the answer appears in the open chat by itself, and elsewhere as a notification', async ({
  page,
  context,
}, testInfo) => {
  test.slow(); // many steps
  await injectAxe(page);
  await signIn(page, 'mia@kelvo.example');
  await openChat(page);
  const preview = page.getByTestId(/^chatPreview_\d/);
  await expect(preview).toContainText('Schreib uns, wenn etwas ist.');
  await expect(page.getByTestId('dashboard_chat_button')).toBeHidden(); // the chat has slid in and covers it
  const faults = await findAccessibilityFaults(page, 'inbox', testInfo);
  await preview.tap();
  const room = page.getByRole('log');
  await expect(room).toContainText('Der Termin war gut.');
  await expect(preview).toBeHidden();
  faults.push(...(await findAccessibilityFaults(page, 'room', testInfo)));
  expect(faults).toEqual([]);

  const support = await supportFor(context, 'Mia');
  await page.bringToFront();
  const question = 'Hilft <b>Ingwer</b> & Wärme?';
  await send(page, question);
  await expect(page.getByTestId('chatInput')).toHaveValue('');
  await expect(support.messages.filter({ hasText: question })).toHaveCount(1);
  await support.write('Probier es gern aus.');
  await expect(room.getByText('Probier es gern aus.')).toBeVisible();

  // The app goes to the background while the chat is open.
  await sendToBackground(page);
  await support.write('Oder Fenchel?');
  await expect.poll(() => shown(page)).toEqual(['Oder Fenchel?']);
  await sendToBackgroundAndBack(page);
  await expect.poll(() => shown(page)).toEqual([]);

  await room.hover();
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    await expect(room).toContainText('Ich habe gestern mit Kelvo angefangen.', { timeout: 500 });
  }).toPass();
  await expect(room.getByText('Probier es gern aus.')).toHaveCount(1);

  await page.getByTestId('back').last().tap();
  await page.getByTestId('back').last().tap();
  await page.getByTestId('tab_bar_recipes_button').tap();
  await support.write('Und, geht es besser?');
  await tapNotification(page, 'Und, geht es besser?');
  await expect(room).toContainText('Und, geht es besser?');
});

test('a tap on the notification about an answer opens the chat after the sign-in when the phone has ended the app', async ({
  page,
  context,
}) => {
  await signIn(page, 'mia@kelvo.example');
  const support = await supportFor(context, 'Mia');
  await page.bringToFront();
  await support.write('Ruf bitte heute noch in deiner Praxis an.');
  await expect.poll(() => shown(page)).toEqual(['Ruf bitte heute noch in deiner Praxis an.']);
  await tapNotificationAndSignIn(page, 'Ruf bitte heute noch in deiner Praxis an.');
  await expect(page.getByRole('log')).toContainText('Ruf bitte heute noch in deiner Praxis an.');
});

test('after a lost connection, missed messages arrive exactly once, and an unsent message is still in the input field', async ({
  page,
  context,
  backend,
}) => {
  test.slow(); // sending a message times out after ten seconds
  // The chat tries to connect once at the sign-in, which fails here, and again when it is opened.
  await backend.fail({ path: 'access-tokens/kabelwerk', status: 503 });
  await signIn(page, 'rolf@kelvo.example');
  await expect.poll(() => backend.requests('access-tokens/kabelwerk')).not.toHaveLength(0);
  await openChat(page);
  await page.getByTestId('endScreen_next').tap();
  await expect(page.getByText('Wir sind für dich da')).toBeVisible();
  const support = await supportFor(context, 'Rolf');
  await page.bringToFront();
  await backend.setDown(true);
  await support.write('Hallo Rolf!');
  await support.write('Wie geht es dir?');
  await send(page, 'Bin ich allein?');
  await page.getByText('Deine Nachricht wurde nicht gesendet').waitFor();
  await page.getByRole('button', { name: 'OK' }).tap();
  await expect(page.getByTestId('chatInput')).toHaveValue('Bin ich allein?');

  await backend.setDown(false);
  const room = page.getByRole('log');
  await expect(room.getByText('Wie geht es dir?')).toBeVisible();
  await page.getByTestId('chatSendBtn').tap();
  await expect(room.getByText('Danke, deine Nachricht ist angekommen.')).toBeVisible();
  for (const text of ['Hallo Rolf!', 'Wie geht es dir?', 'Bin ich allein?']) {
    await expect(room.getByText(text)).toHaveCount(1);
  }
});
