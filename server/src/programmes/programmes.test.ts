import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { signIn } from '../accounts/sessions';
import { articles } from '../articles';
import { answerForDemo } from '../questionnaires';
import { createDevice, openTestApp } from '../testing/testApp';
import { programmes } from './programmes';
import { recordsFor } from './records';
import { goals } from './tables/goals';
import { alarmSymptoms } from './tables/symptoms';
import { toolsOf } from './toolkit';

/** Opens the app for Ada, a new user with colitis, or for a demo account. Everything but the questionnaires goes through the API. */
async function openProgramme(email = 'ada@example.org') {
  const server = await openTestApp();
  await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, email) as Account;
  /** Signs in for every request, because the tests let weeks pass, after which a token has expired. */
  const ask = (method: string, address: string, body?: object) =>
    server.send(method, `/api/${address}`, body, { 'Access-Token': signIn(server.context, account).accessToken });
  const get = async <T>(address: string) => (await ask('GET', address)).data as unknown as T;
  const post = (address: string, body: object) => ask('POST', address, body);
  const finish = (article?: number) => ask('PATCH', `programmes/articles/${article}/?format=json`, { progress: 1 });

  const weeks = async () =>
    (
      await get<{ results: { modules_phases?: { id: number; module_terminator: boolean }[]; week_progress: number }[] }>(
        'v3/programmes/module-phases/?',
      )
    ).results;
  const read = async (phase: number) => {
    const { articles: cards } = await get<{ articles: { id: number }[] }>(`v3/programmes/module-phase/${phase}/`);
    for (const { id } of cards) {
      await finish(id);
    }
  };
  return {
    ...server,
    account,
    ask,
    get,
    finish,
    post,
    read,
    weeks,
    async readWeek(week: number) {
      for (const { id } of (await weeks())[week]?.modules_phases ?? []) {
        await read(id);
      }
    },
    answer: (slug: string) => {
      answerForDemo(server.context, account, slug, server.context.now().toISOString());
    },
    see: (modal_title: string) => post('v3/programmes/user-modal/', { modal_title }),
    letDaysPass(days: number) {
      server.clock.now += days * 86400_000;
    },
    /** The questionnaire in the first phase of the current week; undefined when that phase has none. */
    async offered() {
      const open = (await weeks()).flatMap(({ modules_phases: phases = [] }) => phases.slice(0, 1)).at(-1);
      const { articles: cards } = await get<{ articles: { questionnaire?: string }[] }>(`v3/programmes/module-phase/${open?.id}/`);
      return cards[0]?.questionnaire;
    },
    /** Returns the number of past weeks, the number of weeks that are fully read, the next step and the milestones to show. */
    async look() {
      const all = await weeks();
      const { past } = await get<{ past: object[] }>('v3/programmes/6/state/');
      const next = await get<{ id?: number; program_status?: string; questionnaire?: string }>('v2/programmes/6/suggested-article/');
      expect(all).toHaveLength(13);
      expect(all.filter((week) => week.modules_phases)).toHaveLength(past.length + 1);
      return [
        past.length,
        all.filter(({ week_progress }) => week_progress === 1).length,
        next.program_status ?? articles.find(({ id }) => id === next.id)?.name ?? next.questionnaire,
        await get('v3/programmes/user-modal/'),
      ];
    },
  };
}

test('derives the weeks, the next step and the milestones from the finished articles and the clock', async () => {
  const user = await openProgramme();
  const { look, letDaysPass, see } = user;
  const entry = { questionnaire_slug: 'ibd-main' };
  expect(await look()).toEqual([0, 0, 'understanding-ibd', {}]);
  letDaysPass(3);
  await user.read(226);
  expect(await look()).toEqual([0, 0, 'how-are-you-ibd', { phase0_completed: true }]);
  await see('phase0_completed');
  expect(await look()).toEqual([0, 0, 'how-are-you-ibd', {}]);
  letDaysPass(1);
  expect(await look()).toEqual([0, 0, 'how-are-you-ibd', { t0_questionnaire_reminder: entry }]);

  user.answer('ibd-main');
  expect(await look()).toEqual([1, 1, 'eating-with-ibd', { week_unlocked: 1 }]);
  await see('week_unlocked');
  letDaysPass(3);
  expect(await look()).toEqual([1, 1, 'eating-with-ibd', {}]);
  letDaysPass(1);
  expect(await look()).toEqual([1, 1, 'eating-with-ibd', { progress_reminder: 1 }]);
  await user.readWeek(1);
  expect(await look()).toEqual([1, 2, undefined, {}]);
  letDaysPass(3);
  expect(await look()).toEqual([2, 2, 'gut-and-brain', { week_unlocked: 2 }]);
  letDaysPass(5);
  // The user is welcomed to the week five days late and given seven days. A reminder that only three are left would contradict that.
  expect(await look()).toEqual([2, 2, 'gut-and-brain', { week_unlocked: 2 }]);
  await see('week_unlocked');
  expect(await look()).toEqual([2, 2, 'gut-and-brain', {}]);
  letDaysPass(7);
  expect(await look()).toEqual([3, 2, 'gut-and-brain', { week_unlocked: 3 }]);

  letDaysPass(9); // 28 days in all
  const reminder = (slug: string) => ({ questionnaire_slug: slug });
  expect(await look()).toEqual([5, 2, 'ibd-week-4', { week_unlocked: 5, t1_questionnaire_reminder: reminder('ibd-week-4') }]);
  await see('t1_questionnaire_reminder');
  await see('week_unlocked');
  // After it was postponed, the questionnaire is still the next step and part of the current week.
  expect(await look()).toEqual([5, 2, 'ibd-week-4', {}]);
  expect(await user.offered()).toBe('ibd-week-4');
  letDaysPass(7);
  expect(await look()).toEqual([6, 2, 'ibd-week-4', { week_unlocked: 6, t1_questionnaire_reminder: reminder('ibd-week-4') }]);
  user.answer('ibd-week-4');
  expect(await look()).toEqual([6, 2, 'gut-and-brain', { week_unlocked: 6 }]);
  expect(await user.offered()).toBeUndefined();
  letDaysPass(76); // 111 days in all: the last day on which the user is reminded
  await see('week_unlocked');
  // After two weeks the articles come before a postponed questionnaire, which is now the last step.
  expect(await look()).toEqual([12, 2, 'gut-and-brain', { t3_questionnaire_reminder: reminder('ibd-week-12') }]);
  letDaysPass(1);
  expect(await look()).toEqual([12, 2, 'gut-and-brain', {}]);
  for (let week = 2; week <= 12; week += 1) {
    await user.readWeek(week);
  }
  expect((await look())[2]).toBe('ibd-week-12');
  user.answer('ibd-week-12');
  expect(await look()).toEqual([12, 13, 'completed', { program_end_reminder: true }]);
  await see('program_end_reminder');
  expect(await look()).toEqual([12, 13, 'completed', {}]);
  user.close();
});

test('opens the next questionnaire two weeks after a late answer at the earliest', async () => {
  const { account, answer, look, see, letDaysPass, get, close } = await openProgramme();
  account.metadata.onboardingDoneOnDate = '2026-03-10T08:00:00.000Z';
  const reminders = async () =>
    (await get<{ notifications: { type: string; schedule_at: string }[] }>('v1/notifications/plan/')).notifications.flatMap((one) =>
      one.type === 'questionnaire_reminder' ? one.schedule_at.slice(0, 10) : [],
    );
  answer('ibd-main'); // on 10 March
  letDaysPass(54);
  answer('ibd-week-4'); // on 3 May
  expect(await reminders()).toEqual(['2026-05-17']);
  letDaysPass(13);
  expect((await look()).slice(2)).toEqual(['understanding-ibd', { week_unlocked: 10 }]);
  letDaysPass(1);
  const reminder = { t2_questionnaire_reminder: { questionnaire_slug: 'ibd-week-8' } };
  expect((await look()).slice(2)).toEqual(['ibd-week-8', { week_unlocked: 10, ...reminder }]);
  await see('t2_questionnaire_reminder');
  letDaysPass(6);
  expect((await look())[3]).toEqual({ week_unlocked: 11 });
  letDaysPass(1);
  expect((await look())[3]).toEqual({ week_unlocked: 11, ...reminder });
  close();
});

test('shows a questionnaire that was begun, and the later ones, although the preparation is unread', async () => {
  const user = await openProgramme();
  /** The number of phases that the app hides until the preparation is read. */
  const hidden = async () =>
    (await user.weeks()).flatMap(({ modules_phases: phases = [] }) => phases.filter((phase) => phase.module_terminator)).length;
  expect(await hidden()).toBe(1);
  const { data } = await user.post('v2/questionnaires/ibd-main/', {});
  const answers = [{ question: 'alarm_signs', value: [{ id: 1 }], answered: user.context.now().toISOString() }];
  await user.ask('PATCH', `v2/questionnaires/ibd-main/${data.id}/`, { answers, completed: null });
  expect(await hidden()).toBe(0);

  user.answer('ibd-main');
  user.letDaysPass(28);
  expect(await hidden()).toBe(0);
  expect(await user.offered()).toBe('ibd-week-4');
  user.close();
});

test('suggests the article on reintroducing foods first, four weeks after the diet began', async () => {
  const { account, answer, look, letDaysPass, finish, close } = await openProgramme();
  account.metadata.diseases = ['IBS'];
  answer('IBS-main');
  letDaysPass(35);
  await finish(103);
  letDaysPass(27); // week 9, whose articles tell how to reintroduce foods
  expect((await look())[2]).toBe('IBS-week-8');
  letDaysPass(1);
  expect((await look())[2]).toBe('one-food-at-a-time');
  await finish(105);
  expect((await look())[2]).toBe('IBS-week-8');
  close();
});

test('reminds the user weekly of a postponed entry questionnaire', async () => {
  const { read, letDaysPass, look, see, close } = await openProgramme();
  await read(226);
  const reminder = { t0_questionnaire_reminder: { questionnaire_slug: 'ibd-main' } };
  for (let week = 0; week < 3; week += 1) {
    letDaysPass(7);
    expect((await look())[3]).toEqual(reminder);
    await see('t0_questionnaire_reminder');
    expect((await look())[3]).toEqual({});
  }
  close();
});

test('pauses the weeks during and after a flare-up', async () => {
  const { account, answer, look, letDaysPass, close } = await openProgramme();
  const weekAfter = async (days: number, groups: string[]) => {
    letDaysPass(days);
    account.metadata.groups = groups;
    return (await look())[0];
  };
  // A flare-up during the preparation doesn't count as a pause.
  expect(await weekAfter(0, ['flare_up'])).toBe(0);
  expect(await weekAfter(20, [])).toBe(0);
  answer('ibd-main');
  expect(await weekAfter(17, ['flare_up'])).toBe(3);
  expect(await weekAfter(20, ['post_flare_up'])).toBe(3);
  expect(await weekAfter(15, [])).toBe(3);
  expect(await weekAfter(3, [])).toBe(3);
  expect(await weekAfter(1, ['flare_up'])).toBe(4);
  expect(await weekAfter(50, [])).toBe(4);
  close();
});

test('the study’s control group begins with the first week when it opens the full app, and gets no questionnaires there', async () => {
  const user = await openProgramme();
  const { account, answer, get, look, letDaysPass, close } = user;
  account.metadata.groups = ['ibd_control_group'];
  answer('ibd-main');
  letDaysPass(84);
  account.metadata.groups.push('ibd_sham_app_completed');
  expect(await get('v3/programmes/user-modal/')).toEqual({}); // requested by the control group's app, which is still open
  letDaysPass(7);
  expect(await look()).toEqual([1, 0, 'understanding-ibd', { week_unlocked: 1 }]);

  letDaysPass(84);
  expect(await look()).toEqual([12, 0, 'understanding-ibd', { week_unlocked: 12 }]);
  expect(await user.offered()).toBeUndefined();
  for (let week = 0; week <= 12; week += 1) {
    await user.readWeek(week);
  }
  expect(await look()).toEqual([12, 13, 'completed', { week_unlocked: 12, program_end_reminder: true }]);
  close();
});

test('asks for the entry questionnaire in the full app when the study’s control group has not answered it', async () => {
  const { account, answer, get, look, letDaysPass, read, close } = await openProgramme();
  Object.assign(account.metadata, { groups: ['ibd_control_group', 'sham_app_completed'], onboardingDoneOnDate: '2025-12-01T08:00:00Z' });
  await read(226);
  const { notifications } = await get<{ notifications: { deep_link: string }[] }>('v1/notifications/plan/');
  expect(notifications[0]?.deep_link).toBe('kelvo://questionnaire/ibd-main');
  letDaysPass(1);
  expect(await look()).toEqual([0, 0, 'how-are-you-ibd', { t0_questionnaire_reminder: { questionnaire_slug: 'ibd-main' } }]);
  answer('ibd-main');
  expect((await look())[0]).toBe(1);
  close();
});

test('keeps the week of members of the control group who had the full app before its beginning was recorded', async () => {
  const { account, answer, letDaysPass, look, see, close } = await openProgramme();
  answer('ibd-main');
  letDaysPass(14);
  await see('week_unlocked');
  account.metadata.groups = ['ibd_control_group', 'sham_app_completed'];
  expect((await look())[0]).toBe(3);
  close();
});

test('opens the control group’s questionnaires at midnight in the user’s time zone', async () => {
  const { account, clock, get, close } = await openProgramme();
  Object.assign(account.metadata, {
    groups: ['ibd_control_group'],
    timezone: 'Europe/Berlin',
    onboardingDoneOnDate: '2026-03-10T21:30:00Z',
  });
  const lookAt = async (time: string) => {
    clock.now = Date.parse(time);
    const all = await get<{ active: boolean }[]>('v3/programmes/6/questionnaires-article/');
    return [all.filter(({ active }) => active).length, await get('v3/programmes/user-modal/')];
  };
  const reminder = (slug: string) => ({ questionnaire_slug: slug });
  expect(await lookAt('2026-04-06T21:59:00Z')).toEqual([1, { t0_questionnaire_reminder: reminder('ibd-main') }]);
  expect(await lookAt('2026-04-06T22:01:00Z')).toEqual([2, { t0_questionnaire_reminder: reminder('ibd-main') }]);
  expect(await lookAt('2026-04-07T22:01:00Z')).toEqual([2, { t1_questionnaire_reminder: reminder('ibd-week-4') }]);
  close();
});

test('starts demo accounts in the middle of the program, and opens their next week after seven days', async () => {
  for (const [email, week, next] of [
    ['mia@kelvo.example', 3, 'good-habits-on-the-toilet'],
    ['hilde@kelvo.example', 9, 'eating-out'],
  ] as const) {
    const user = await openProgramme(email);
    expect(await user.look()).toEqual([week, week, next, {}]);
    user.letDaysPass(7);
    expect(await user.look()).toEqual([week + 1, week, next, { week_unlocked: week + 1 }]);
    user.close();
  }
});

test('opens a week at midnight in the user’s time zone, also when summer time has begun in between', async () => {
  const user = await openProgramme();
  user.account.metadata.timezone = 'Europe/Berlin';
  user.clock.now = Date.parse('2026-03-25T21:30:00Z');
  user.answer('ibd-main');
  const weekAt = async (time: string) => {
    user.clock.now = Date.parse(time);
    return (await user.look())[0];
  };
  expect(await weekAt('2026-03-31T21:59:00Z')).toBe(1);
  expect(await weekAt('2026-03-31T22:01:00Z')).toBe(2);
  user.close();
});

test('offers courses during a flare-up, with the progress of their articles', async () => {
  const user = await openProgramme();
  expect(await user.get('v3/programmes/course-groups')).toEqual({ results: [], next: null });
  user.account.metadata.groups = ['flare_up'];
  type Courses = { results: { id: number; articles: { id: number; progress: number }[] }[] };
  const { results } = await user.get<{ results: ({ id: number } & Record<'courses' | 'toolkit', object[]>)[] }>(
    'v3/programmes/course-groups',
  );
  const [entry, ...groups] = results;
  expect(entry).toMatchObject({ courses: [{ articles: [{ type: 'questionnaire', questionnaire: 'ibd-main' }] }] }); // not answered yet
  expect(groups).toHaveLength(3);
  expect(groups[1]).toMatchObject({ courses: [{}, {}], toolkit: [] });
  const coursesOfSecond = () => user.get<Courses>(`v3/programmes/courses/?course_group_id=${groups[1]?.id}`);
  const article = (await coursesOfSecond()).results[1]?.articles[0]?.id;
  await user.finish(article);
  const second = (await coursesOfSecond()).results[1];
  expect(second?.articles.map(({ progress }) => progress)).toEqual([1, 0]);
  expect((await user.get<Courses>(`v3/programmes/courses/?course_id=${second?.id}`)).results).toEqual([second]);
  user.close();
});

test('accepts the reported symptoms and recommends articles for them', async () => {
  const user = await openProgramme();
  const recommended = () => user.get<{ article: object }[]>('v3/programmes/symptoms/recommendations/');
  expect(await recommended()).toEqual([]);
  const symptoms = [
    { id: 104, started: null },
    { id: 101, started: '2026-03-10' },
  ];
  expect(await user.post('v2/programmes/5/symptom-checker/', { symptoms })).toEqual({ status: 200, data: { symptoms } });
  for (const started of [undefined, 'gestern', '2026-02-30']) {
    expect(await user.post('v2/programmes/5/symptom-checker/', { symptoms: [{ id: 101, started }] })).toMatchObject({ status: 400 });
  }
  expect(await recommended()).toMatchObject([{ article: { id: 6, progress: '0.00' } }, {}, {}, {}]);
  await user.post('v2/programmes/5/symptom-checker/', { symptoms: [{ id: 999, started: null }] });
  expect(await recommended()).toEqual([]); // the check doesn't ask about this id, so it is dropped
  user.close();
});

test.each(['de', 'en'] as const)('each phase (%s) takes as many minutes as the cards of its articles say together', async (language) => {
  const { context, account, close } = await openProgramme();
  const { phase } = recordsFor(context, account, { language, origin: '' });
  // The app's cards round down.
  const shown = programmes
    .flatMap(({ weeks }) => weeks.flat().map(phase))
    .map(({ id, subtitle, articles: cards }) => ({
      id,
      phase: Number.parseInt(subtitle, 10),
      cards: cards.reduce((sum, { duration }) => sum + Math.floor(duration / 60), 0),
    }));
  expect(shown.filter((one) => one.phase !== one.cards)).toEqual([]);
  close();
});

test('each programme is complete', () => {
  for (const { disease, weeks } of programmes) {
    const sizes = weeks.map((phases) => phases.flatMap((phase) => phase.articles).length);
    expect(weeks).toHaveLength(13);
    expect(Math.min(...weeks.slice(0, 5).map((phases) => phases.length))).toBeGreaterThanOrEqual(2);
    expect(Math.min(...sizes.slice(0, 5))).toBeGreaterThanOrEqual(5);
    expect(Math.min(...sizes)).toBeGreaterThanOrEqual(2);
    const all = weeks.flat().flatMap((phase) => phase.articles);
    expect(all.filter((article, place) => all.indexOf(article) !== place || article.type === 'food_list')).toEqual([]);
    expect(all.filter(({ programme }) => programme !== 'all' && programme !== disease)).toEqual([]);
    expect(toolsOf(disease).map(({ type }) => type)).toEqual([
      ...(disease === 'IBS' ? ['food_list'] : []),
      ...Array<string>(6).fill('article'),
    ]);
  }
  const ids = programmes.flatMap(({ weeks }) => weeks.flat().map(({ id }) => id));
  expect(new Set(ids).size).toBe(ids.length);
  expect(goals.flatMap(({ habits }) => habits)).toHaveLength(20);
  expect([alarmSymptoms.IBS.length, alarmSymptoms.HB.length]).toEqual([11, 9]);
});
