import { type Page } from '@playwright/test';

import { articles, chapter, libraryCard, openArticle, readToChapter, turnPage } from './articles';
import { type Backend, expect, signIn, test, waitForBox } from './kelvo';

const reports = async (backend: Backend, id: number) =>
  (await backend.requests(`programmes/articles/${id}/`)).filter(({ method }) => method === 'PATCH').map(({ body }) => body);

test('returns from a linked article to the same chapter, sends the quiz answers, and reports a finished article only once', async ({
  page,
  backend,
}) => {
  await signIn(page);
  await openArticle(page, articles.digestion);
  await readToChapter(page, 2);
  await chapter(page, 2)
    .getByTestId(/^linkedArticleCard/)
    .tap();
  await expect(page.getByTestId('articleIntro')).toContainText('Darm und Gehirn');
  await page.getByRole('button', { name: 'Zurück' }).tap();
  await expect(chapter(page, 2)).toBeInViewport({ ratio: 0.9 });
  await expect(chapter(page, 2).frameLocator('iframe').getByRole('heading', { name: 'Der Dickdarm hat Zeit' })).toBeVisible();

  await backend.forgetRequests();
  await turnPage(page, 2);
  const quiz = page.getByRole('dialog', { name: 'Quiz' });
  await quiz.getByTestId('quizStartButton').tap();
  for (const answer of ['Im Dünndarm', 'Sie machen immer krank', 'Dreimal am Tag bis dreimal in der Woche']) {
    await quiz.getByText(answer).tap();
    await quiz.getByTestId('quizNextButton').tap();
  }
  await expect(quiz.getByText('Fast perfekt')).toBeVisible();
  await quiz.getByTestId('quizDoneButton').tap();
  await expect(quiz).toBeHidden();
  expect((await backend.requests('quizzes/1/')).map(({ body }) => body)).toEqual([{ answers: [true, false, true] }]);

  await chapter(page, 3).getByTestId('articleFinishButton').dblclick();
  await expect(libraryCard(page, articles.digestion)).toBeVisible();
  expect(await reports(backend, articles.digestion)).toEqual([{ progress: 1, rating: 0 }]);
});

test('an article that was finished offline is reported after the next start, and one that failed to load opens on retry', async ({
  page,
  backend,
  letTimePass,
}) => {
  test.slow();
  await signIn(page);
  await openArticle(page, articles.doctorVisit);
  await readToChapter(page, 3);
  await expect(chapter(page, 3).getByTestId('articleFinishButton')).toBeVisible();
  await backend.setDown(true);
  await chapter(page, 3).getByTestId('articleFinishButton').tap();
  await libraryCard(page, articles.digestion).tap();
  await expect(page.getByText('Download Fehler')).toBeVisible();
  await backend.setDown(false);
  await backend.forgetRequests();
  await page.getByTestId('offlineWarningRetryButton').tap();
  await expect(page.getByTestId('articleIntro')).toContainText('Wie deine Verdauung arbeitet');

  await letTimePass({ minutes: 1 });
  await expect.poll(() => reports(backend, articles.doctorVisit)).toEqual([{ progress: 1, rating: 0 }]);
});

test('renews the session only once when the server refuses several chapters', async ({ page, backend }) => {
  await signIn(page);
  await openArticle(page, articles.digestion);
  await backend.forgetRequests();
  await backend.fail({ path: 'articles/1/chapters/1/', status: 401 });
  await backend.fail({ path: 'articles/1/chapters/2/', status: 401 });
  await readToChapter(page, 1);
  await expect(chapter(page, 1).frameLocator('iframe').getByRole('heading', { name: 'Der Dünndarm nimmt auf' })).toBeVisible();
  expect(await backend.requests('access-tokens')).toHaveLength(1);
});

test('touches inside the frame of a chapter also postpone the automatic sign-out', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await openArticle(page, articles.digestion);
  await readToChapter(page, 0);
  const heading = chapter(page, 0).frameLocator('iframe').getByRole('heading', { name: 'Vom Mund in den Magen' });
  const touch = async () => {
    const isTold = page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          addEventListener('message', ({ data }: MessageEvent<{ isUsed?: boolean }>) => data.isUsed && resolve());
        }),
    );
    await heading.tap();
    await isTold; // the frame reports the touch to the app by a message, which takes a moment
  };
  await touch();
  await page.clock.fastForward('29:00');
  await touch();
  await page.clock.fastForward('29:00');
  await expect(heading).toBeVisible();
  await page.clock.fastForward('02:00');
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
});

test('code in a chapter cannot reach the app, and linked documents open outside of it', async ({ page, backend }) => {
  const reached: unknown[] = [];
  await page.exposeFunction('reach', (what: unknown) => reached.push(what));
  await page.route(/articles\/5\/chapters\/1\//, async (route) => {
    const answer = await route.fetch();
    const foreign = `<script>reach('by script')</script><img src="no.jpg" onerror="reach('by picture')">
      <p><a href="javascript:parent.reach('by link')//a.pdf">Liste</a></p>`;
    await route.fulfill({ response: answer, body: (await answer.text()).replace('</main>', `${foreign}</main>`) });
  });
  await signIn(page);
  await openArticle(page, articles.doctorVisit);
  await readToChapter(page, 0);
  const frame = chapter(page, 0).frameLocator('iframe');
  await frame.getByRole('link', { name: 'Liste' }).tap();
  await frame.getByRole('link', { name: 'Mein Termin in der Praxis' }).tap();
  await expect.poll(() => backend.requests('visit.de.pdf')).not.toEqual([]);
  await expect(frame.getByRole('heading', { level: 1 })).toBeVisible();
  expect(reached).toEqual([]);
});

const secondsOf = (page: Page) => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

/**
 * Moves the clock forward by an hour, and expects the media to go on playing. In two steps, because the app takes a jump of more than half
 * an hour for a computer that was asleep.
 */
async function playForAnHour(page: Page, seconds: () => Promise<number>): Promise<void> {
  for (let step = 0; step < 2; step++) {
    await page.clock.fastForward('29:00');
    const before = await seconds();
    await expect.poll(seconds).toBeGreaterThan(before + 1);
  }
}

test('a film continues where it was closed, with its captions still on', async ({ page, letTimePass }) => {
  test.slow();
  await signIn(page);
  await openArticle(page, articles.videoWithBreath);
  await expect(page.getByTestId('articleVideoPreview').locator('img')).toHaveAttribute('alt', '');
  await page.getByTestId('articleIntroButton').tap();
  await expect.poll(() => secondsOf(page)).toBeGreaterThan(0);
  await page.getByTestId('videoArea').tap();
  await page.getByTestId('videoCaptionsButton').tap();
  // The film jumps to the new position only once the seek bar has come to rest.
  const bar = page.getByTestId('videoSeekBar');
  await expect(async () => {
    await bar.press('ArrowRight');
    expect(Number(await bar.getAttribute('aria-valuenow'))).toBeGreaterThan(24);
  }).toPass({ intervals: [0] });
  await expect.poll(() => secondsOf(page)).toBeGreaterThan(24);
  await page.getByTestId('videoCloseButton').tap();
  await expect(page.getByTestId('articleIntroButton')).toHaveText('Fertig!');

  await letTimePass({ minutes: 1 });
  await openArticle(page, articles.videoWithBreath);
  await page.getByTestId('articleIntroButton').tap();
  await expect.poll(() => secondsOf(page), { timeout: 10_000 }).toBeGreaterThan(24);
  await expect(page.getByTestId('videoCaption')).toBeVisible();
});

for (const [kind, id, start] of [
  ['film', articles.videoWithBreath, 'articleIntroButton'],
  ['exercise', articles.bodyJourney, 'audioPlayButton'],
] as const) {
  test(`after a phone call has paused the ${kind}, the lock screen can resume it; while paused, it does not prevent the automatic sign-out`, async ({
    page,
  }) => {
    await page.addInitScript(() => {
      const lockScreen: Partial<Record<MediaSessionAction, MediaSessionActionHandler | null>> = {};
      MediaSession.prototype.setActionHandler = (action, handler) => {
        lockScreen[action] = handler;
      };
      const played = new Set<HTMLMediaElement>();
      const { play } = HTMLMediaElement.prototype;
      HTMLMediaElement.prototype.play = function () {
        played.add(this);
        return play.call(this);
      };
      Object.assign(globalThis, {
        isHeard: () => [...played].some(({ currentTime, paused }) => currentTime > 1 && !paused),
        call: () => played.forEach((media) => media.pause()),
        // Chromium doesn't pass the play key on while the page reports that it is playing.
        pressPlay: () => navigator.mediaSession.playbackState === 'playing' || lockScreen.play?.({ action: 'play' }),
      });
    });
    await page.clock.install();
    await signIn(page);
    await openArticle(page, id);
    await page.getByTestId(start).tap();
    await expect.poll(() => page.evaluate('isHeard()')).toBe(true);
    await page.evaluate('call()');
    await page.evaluate('pressPlay()');
    await expect.poll(() => page.evaluate('isHeard()')).toBe(true);
    await page.evaluate('call()');
    await page.clock.fastForward('29:00');
    await page.waitForTimeout(500); // if the media were still playing, the app would notice it now and keep the user signed in
    await page.clock.fastForward('02:00');
    await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
  });
}

test('plays voice and music together, and keeps the user signed in while they listen', async ({ page }) => {
  test.slow();
  await page.addInitScript(() => {
    const sounds: HTMLAudioElement[] = [];
    const { Audio } = globalThis;
    Object.assign(globalThis, {
      sounds,
      Audio: function (source?: string) {
        const sound = new Audio(source);
        sounds.push(sound);
        return sound;
      },
    });
  });
  const sounds = () =>
    page.evaluate(() =>
      (globalThis as unknown as { sounds: HTMLAudioElement[] }).sounds
        .filter(({ currentSrc, paused }) => currentSrc && !paused)
        .map(({ currentTime, volume, loop }) => ({ plays: currentTime > 0, volume, loop })),
    );
  await page.clock.install();
  await signIn(page);
  await openArticle(page, articles.bodyJourney);
  await page.getByTestId('audioSettingsButton').tap();
  await page.getByTestId('musicVolume').press('ArrowLeft');
  await page.getByTestId('musicVolume').press('ArrowLeft');
  await page.getByTestId('audioSettingsCloseButton').tap();
  await page.getByTestId('audioPlayButton').tap();
  await expect.poll(sounds).toEqual([
    { plays: true, volume: 0.4, loop: false },
    { plays: true, volume: 0.2, loop: true },
  ]);

  await playForAnHour(page, async () => Number(await page.getByTestId('audioSeekBar').getAttribute('aria-valuenow')));
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
  await page.getByTestId('audioPlayButton').tap();
  await expect.poll(sounds).toEqual([]);
  await page.clock.fastForward('31:00');
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
});

test('plays music more quietly than the voice also on an iPhone, which ignores the volume that a page sets', async ({ page }) => {
  await page.addInitScript(() => {
    Object.defineProperty(HTMLMediaElement.prototype, 'volume', { get: () => 1, set() {} });
    const outputs: [AudioContext, GainNode, HTMLMediaElement?][] = [];
    const { createGain, createMediaElementSource } = AudioContext.prototype;
    AudioContext.prototype.createGain = function () {
      const gain = createGain.call(this);
      outputs.push([this, gain]);
      return gain;
    };
    AudioContext.prototype.createMediaElementSource = function (media) {
      outputs.find(([context]) => context === this)?.push(media);
      return createMediaElementSource.call(this, media);
    };
    Object.assign(globalThis, { outputs });
  });
  const music = () =>
    page.evaluate(() =>
      (globalThis as unknown as { outputs: [AudioContext, GainNode, HTMLMediaElement][] }).outputs.map(([context, gain, media]) => ({
        state: context.state,
        volume: Math.round(gain.gain.value * 100) / 100,
        isMusic: media.loop,
      })),
    );
  await signIn(page);
  await openArticle(page, articles.bodyJourney);
  await page.getByTestId('audioPlayButton').tap();
  await expect.poll(music).toEqual([{ state: 'running', volume: 0.4, isMusic: true }]);
  await page.getByTestId('audioSettingsButton').tap();
  await page.getByTestId('musicVolume').press('ArrowLeft');
  await expect.poll(music).toEqual([{ state: 'running', volume: 0.3, isMusic: true }]);
});

test('keeps the user signed in while a film plays, until the computer sleeps; the seek bar stays visible while a finger holds it', async ({
  page,
}) => {
  await page.clock.install();
  await signIn(page);
  await openArticle(page, articles.videoWithBreath);
  await page.getByTestId('articleIntroButton').tap();
  await expect.poll(() => secondsOf(page)).toBeGreaterThan(1);
  await playForAnHour(page, () => secondsOf(page));
  await expect(page.locator('video')).toBeVisible();

  const bar = page.getByTestId('videoSeekBar');
  await page.getByTestId('videoArea').tap();
  await page.getByTestId('videoArea').tap();
  const { x, y, width, height } = await waitForBox(bar);
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 4, y + height / 2);
  await page.clock.fastForward('00:10');
  await page.mouse.move(x, y + height / 2);
  await expect(bar).toHaveAttribute('aria-valuenow', '0');
  await page.mouse.up();
  await page.clock.fastForward('00:04');
  await expect(bar).toBeHidden();

  await page.clock.setSystemTime(Date.now() + 3 * 3_600_000); // without running any timers, as when the computer was asleep
  await expect(page.getByTestId('loginScreen_passwordTextInput')).toBeVisible();
});
