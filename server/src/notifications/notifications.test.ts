import { accountByEmail, later } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { signIn } from '../accounts/sessions';
import { journalOf } from '../tracking/journal';
import { answerForDemo } from '../questionnaires';
import { createDevice, openTestApp } from '../testing/testApp';

type Plan = { notifications: { type: string; schedule_at: string; body: string; deep_link: string }[] };

test('the planned notifications depend on the journal, the questionnaires and the weeks of the programme', async () => {
  const server = await openTestApp(); // Tuesday, 10 March, ten o'clock in Berlin
  const { session } = await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org');
  if (!account) {
    throw new Error('The account is missing');
  }
  const plan = async () => {
    // With a new token each time, because the test moves the clock on by days and tokens expire.
    const token = { 'Access-Token': signIn(server.context, account).accessToken };
    const { data } = await server.send('GET', '/api/v1/notifications/plan/', undefined, token);
    return (data as unknown as Plan).notifications.map(({ type, schedule_at, deep_link }) => `${type} ${schedule_at} ${deep_link}`);
  };
  expect(await plan()).toEqual([]); // the sign-up isn't finished

  Object.assign(account.metadata, { onboardingDoneOnDate: '2026-03-05T22:30:00.000Z', timezone: 'Europe/Berlin' });
  const { entries } = journalOf(server.context, account);
  const eat = (timestamptracking: string) =>
    entries.put(timestamptracking, {
      realmIdString: timestamptracking,
      trackingType: 'food',
      timestamptracking,
      timestampLastModified: '',
    });
  // Five meals on each of two journal days; the last one at three in the morning.
  for (const time of ['08T07', '08T11', '08T13', '08T17', '08T19', '09T07', '09T11', '09T13', '09T17', '10T02']) {
    eat(`2026-03-${time}:00:00.000Z`);
  }
  expect(await plan()).toEqual([
    'streak_reminder 2026-03-10T19:30:00 kelvo://tracking',
    // Counted from the day of the sign-up. Counted from today, there would be a reminder every day.
    'questionnaire_reminder 2026-03-12T10:00:00 kelvo://questionnaire/ibd-main',
    'questionnaire_reminder 2026-03-19T10:00:00 kelvo://questionnaire/ibd-main',
  ]);

  for (const time of ['05', '06', '07', '08', '09']) {
    eat(`2026-03-10T${time}:00:00.000Z`);
  }
  answerForDemo(server.context, account, 'ibd-main', '2026-03-05T22:30:00.000Z');
  expect(await plan()).toEqual([
    'streak_reminder 2026-03-11T19:30:00 kelvo://tracking',
    'new_content 2026-03-12T09:00:00 kelvo://program',
    'new_content 2026-03-19T09:00:00 kelvo://program',
  ]);
  await server.send('PATCH', '/api/programmes/6/start/', { created: '2025-12-20T09:00:00.000Z' }, session);
  expect((await plan()).slice(-4)).toEqual([
    'questionnaire_reminder 2026-03-14T10:00:00 kelvo://questionnaire/ibd-week-12',
    'questionnaire_reminder 2026-03-17T10:00:00 kelvo://questionnaire/ibd-week-12',
    'questionnaire_reminder 2026-03-21T10:00:00 kelvo://questionnaire/ibd-week-12',
    'end_of_program 2026-03-14T09:00:00 kelvo://questionnaire/ibd-week-12',
  ]);

  // A flare-up of ten days: the weeks are paused, so no notification announces one, and later ones come ten days later.
  account.metadata.groups = ['flare_up'];
  expect(await plan()).toEqual(['streak_reminder 2026-03-11T19:30:00 kelvo://tracking']);
  server.clock.now += 10 * 86400_000;
  account.metadata.groups = [];
  expect((await plan()).slice(-4)).toEqual([
    'questionnaire_reminder 2026-03-24T10:00:00 kelvo://questionnaire/ibd-week-12',
    'questionnaire_reminder 2026-03-27T10:00:00 kelvo://questionnaire/ibd-week-12',
    'questionnaire_reminder 2026-03-31T10:00:00 kelvo://questionnaire/ibd-week-12',
    'end_of_program 2026-03-24T09:00:00 kelvo://questionnaire/ibd-week-12',
  ]);
  answerForDemo(server.context, account, 'ibd-week-8', '2026-03-20T09:00:00.000Z');
  // The questionnaire of week 12 isn't open yet, because the one of week 8 was answered late.
  expect((await plan()).at(-1)).toBe('end_of_program 2026-03-24T09:00:00 kelvo://questionnaire/ibd-week-8');
  server.close();
});

test('the study’s control group is reminded of its questionnaires only, and of none once it has the full app', async () => {
  const server = await openTestApp(); // Tuesday, 10 March, ten o'clock in Berlin
  await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  Object.assign(account.metadata, {
    groups: ['ibd_control_group'],
    onboardingDoneOnDate: '2026-02-10T21:30:00.000Z',
    timezone: 'Europe/Berlin',
  });
  const ask = async (method: string, address: string, body?: object) => {
    const headers = { 'Access-Token': signIn(server.context, account).accessToken, 'Accept-Language': 'en' };
    return (await server.send(method, `/api/${address}`, body, headers)).data as unknown;
  };
  const plan = async () => ((await ask('GET', 'v1/notifications/plan/')) as Plan).notifications;
  const kinds = async () => ((await ask('GET', 'v1/notifications/types/')) as { types: { type: string }[] }).types.map(({ type }) => type);
  const { entries } = journalOf(server.context, account);
  for (let meal = 0; meal < 5; meal += 1) {
    const timestamptracking = `2026-03-10T0${meal + 3}:00:00.000Z`;
    entries.put(String(meal), { realmIdString: String(meal), trackingType: 'food', timestamptracking, timestampLastModified: '' });
  }

  answerForDemo(server.context, account, 'ibd-main', '2026-02-10T21:00:00.000Z');
  const days = async () => (await plan()).map(({ schedule_at }) => schedule_at.slice(5, 10)).join(' ');
  // On the day of the sign-up, the plan already covers all twelve weeks: the members may not open the app until they are reminded.
  server.clock.now -= 28 * 86400_000;
  expect(await days()).toBe('03-10 03-13 03-17 04-07 04-10 04-14 05-05 05-08 05-12');
  server.clock.now += 28 * 86400_000;
  expect((await plan())[0]).toMatchObject({
    type: 'questionnaire_reminder',
    schedule_at: '2026-03-10T10:00:00',
    deep_link: 'kelvo://dashboard',
  });
  answerForDemo(server.context, account, 'ibd-week-4', '2026-03-10T09:00:00.000Z');
  expect(await days()).toBe('04-07 04-10 04-14 05-05 05-08 05-12');
  expect(await kinds()).toEqual(['questionnaire_reminder']);
  await ask('POST', 'v1/notifications/preferences/', { preferences: { new_content: false } });

  account.metadata.groups.push('sham_app_completed');
  expect(await kinds()).toEqual(['streak_reminder', 'questionnaire_reminder', 'new_content', 'end_of_program']);
  expect(await ask('GET', 'v1/notifications/types/')).toMatchObject({ user_preferences: { new_content: false } });
  expect(await plan()).toMatchObject([{ type: 'streak_reminder' }]); // the control group's app may still be open
  await ask('GET', 'v3/programmes/module-phases/'); // opens the full app
  server.clock.now += 83 * 86400_000;
  expect(await plan()).toMatchObject([
    {
      type: 'end_of_program',
      schedule_at: '2026-06-02T09:00:00',
      deep_link: 'kelvo://program',
      body: expect.not.stringContaining('questionnaire'),
    },
  ]);
  server.close();
});

test.each([
  [-3, 'DM1', '2026-03-14T10:00:00'],
  [-7, 'DM2', '2026-03-10T10:00:00'],
  [-9, 'DM1', '2026-03-11T10:00:00'], // the check was due two days ago
  [-20, 'DM1', undefined],
  [-20, 'DM4', '2026-03-18T10:00:00'],
  [-3, 'DM4', undefined], // the check is due in more than two weeks
] as const)('after a disease check on day %d (today is 0) with result %s, the next reminder is for %s', async (days, result, day) => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  Object.assign(account.metadata, { onboardingDoneOnDate: '2026-01-05T22:30:00.000Z', timezone: 'Europe/Berlin' });
  const last = { day: later('2026-03-10', days), result, before: {} };
  Object.assign(
    server.context.personal(account, 'diseaseMonitoring', () => ({})),
    { last },
  );
  const { data } = await server.send('GET', '/api/v1/notifications/plan/', undefined, session);
  const reminder = (data as unknown as Plan).notifications.find(({ deep_link }) => deep_link === 'kelvo://check');
  expect(reminder?.schedule_at).toBe(day);
  server.close();
});

test('only valid choices of known notifications are stored', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const choose = async (preferences: object) =>
    (await server.send('POST', '/api/v1/notifications/preferences/', { preferences }, session)).status;
  expect(await choose({ new_content: false, other: true, streak_reminder: 'no' })).toBe(200);
  expect(await choose({ other: true })).toBe(400);
  const { data } = await server.send('GET', '/api/v1/notifications/types/', undefined, { ...session, 'Accept-Language': 'en' });
  expect(data).toMatchObject({ user_preferences: { new_content: false }, types: [{ name: 'Streak' }, {}, {}, {}] });
  server.close();
});
