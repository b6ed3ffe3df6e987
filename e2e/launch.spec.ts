import { expect, home, linkDevice, noteRecoveryCode, passSignIn, signIn, startSignIn, test } from './kelvo';

test('a study member stays signed in, and a start sends each important request only once', async ({ page, backend }) => {
  // The request for the recipe filters is one of the last of a start.
  const hasSettled = () => expect.poll(() => backend.requests('v2/recipes/filters')).not.toHaveLength(0);
  await signIn(page, 'stella@kelvo.example');
  await hasSettled();
  await page.goto('about:blank');
  await backend.forgetRequests();
  await page.goto('/');
  await expect(home(page)).toBeVisible();
  await hasSettled();
  const asked = (await backend.requests()).map(({ method, path }) => `${method} ${path}`);
  const once = [
    'auth/generate-204/',
    'auth/access-tokens/',
    'GET /api/v4/auth/metadata/',
    'computeStressInsights/',
    'computeStoolInsights/',
  ];
  expect(once.map((end) => asked.filter((request) => request.endsWith(end)).length)).toEqual([1, 1, 1, 1, 1]);
});

test('each shortcut on the app’s icon has a picture and opens its page', async ({ page, request }) => {
  const { shortcuts } = (await (await request.get('/manifest.webmanifest')).json()) as {
    shortcuts: { url: string; icons: [{ src: string }] }[];
  };
  const opened = [
    '[data-testid=tracking_done_button]',
    '[data-testid=tab_bar_recipes_button][aria-current=page]',
    '[data-testid=tab_bar_programs_button][aria-current=page]',
  ];
  expect(shortcuts).toHaveLength(opened.length);
  await signIn(page, 'stella@kelvo.example');
  for (const [place, { url, icons }] of shortcuts.entries()) {
    await expect(await request.get(icons[0].src)).toBeOK();
    await page.goto(url);
    await expect(page.locator(opened[place] ?? '')).toBeVisible();
  }
});

test('a study member whose device could not be linked has to link it at the next start', async ({ page, backend }) => {
  await backend.fail({ path: '/v4/auth/device/' });
  await startSignIn(page, 'stella@kelvo.example');
  await linkDevice(page);
  await expect(page.getByTestId('errorOverlay_call_to_action_button').first()).toBeVisible();
  await page.reload();
  await expect(page.getByText('Neues Sicherheitsupdate')).toBeVisible();
  await page.getByTestId('loginInfoScreen_continueButton').tap();
  await noteRecoveryCode(page);
  await expect(home(page)).toBeVisible();
});

test('the control group of the study sees a different app until its part of the study has ended', async ({ page, browser, backend }) => {
  test.slow();
  await passSignIn(page, 'konrad@kelvo.example');
  await expect(page.getByText('Konrad!')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Konrad!')).toBeVisible();

  const context = await browser.newContext({ baseURL: backend.url, serviceWorkers: 'block' });
  const finished = await context.newPage();
  await signIn(finished, 'carla@kelvo.example');
  await finished.reload();
  await expect(home(finished)).toBeVisible();
  await context.close();
});

test('other users sign in at each start, and the app remembers their name and address even when the disk is full', async ({ page }) => {
  await signIn(page, 'mia@kelvo.example');
  await page.addInitScript(() => {
    const write = Reflect.get(IDBObjectStore.prototype, 'put') as IDBObjectStore['put'];
    IDBObjectStore.prototype.put = function (value, key) {
      if (key === 'restoreAfterDeletion') {
        throw new DOMException('No space left', 'QuotaExceededError');
      }
      return write.call(this, value, key);
    };
  });
  await page.reload();
  await expect(page.getByText('Mia')).toBeVisible();
  await expect(page.getByTestId('loginScreen_emailTextInput')).toHaveValue('mia@kelvo.example');
});

test('an unfinished sign-up continues at the same step after a sign-in and after a restart', async ({ page }) => {
  await passSignIn(page, 'neu@kelvo.example');
  await expect(page.getByTestId('programSelectionScreen_programCard_Reizdarm')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('programSelectionScreen_programCard_Reizdarm')).toBeVisible();
});

test('stays signed in when the server fails during the start, and continues by itself once it is back', async ({ page, backend }) => {
  await signIn(page, 'stella@kelvo.example');
  await backend.fail({ path: '/v4/auth/access-tokens/', status: 500, times: 99 }); // not once: the chat requests a token, too
  await page.reload();
  await page.getByTestId('lost_connection_overlay').waitFor();
  await backend.recover();
  await expect(home(page)).toBeVisible();
});

test('retries by itself when a script fails to load', async ({ page }) => {
  const asked: string[] = [];
  await page.route('**/__start-*.js', (route) => {
    asked.push(route.request().method());
    return asked.length > 2 ? route.continue() : route.fulfill({ status: 404 });
  });
  await page.goto('/');
  await expect(page.getByTestId('welcomeScreen_loginButton')).toBeVisible();
  expect(asked).toEqual(['GET', 'HEAD', 'HEAD', 'GET']); // the page reloads only once a HEAD request has found the script
});
