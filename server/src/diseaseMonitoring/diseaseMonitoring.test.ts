import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { signIn } from '../accounts/sessions';
import { createDevice, openTestApp } from '../testing/testApp';
import { colitis } from './questions/colitis';
import { crohn } from './questions/crohn';

const chosen = (...ids: string[]) => ids.map((id) => ({ id, label: 'x' }));

/** The answers of a user with colitis who has no symptoms and no new laboratory value. */
const calm = { flare_up: false, days_with_blood: 0, toilet: 1, strength: chosen('far'), signs: chosen('none'), has_value: false };
const active = { ...calm, days_with_blood: 1 };
const flareUp = { flare_up: true };

/** Opens the app for Ada, who has colitis. */
async function open() {
  const server = await openTestApp();
  await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  /** Signs in for every request, because the tests let weeks pass, after which a token has expired. */
  const ask = (method: string, name: string, body?: object) =>
    server.send(method, `/api/disease-monitoring/${name}/`, body, { 'Access-Token': signIn(server.context, account).accessToken });
  const send = (answers: object, disease = 'IBD:UC') =>
    ask('POST', 'checks', { answers: Object.entries(answers).map(([slug, data]) => ({ slug, data })), disease });
  return {
    ...server,
    account,
    send,
    get: async (name: string) => (await ask('GET', name)).data,
    /** Returns the result of the check, followed by the user's groups after it. */
    check: async (answers: object) => [(await send(answers)).data.modal, ...account.metadata.groups],
    letDaysPass(days: number) {
      server.clock.now += days * 86_400_000;
    },
  };
}

test('every result moves the user to the right stage and sets the day of the next check', async () => {
  const { account, clock, check, get, letDaysPass, close } = await open();
  account.metadata.groups = ['study'];
  expect(await get('due')).toEqual({});
  const checks = [
    { answers: calm, result: ['DM4', 'study'], daysToNext: 28 },
    { answers: active, result: ['DM1', 'study'], daysToNext: 7 },
    { answers: active, result: ['DM2', 'study'], daysToNext: 7 },
    { answers: calm, result: ['DM3', 'study'], daysToNext: 28 },
    { answers: flareUp, result: ['DM5', 'study', 'flare_up'], daysToNext: 7 },
    { answers: flareUp, result: ['DM6', 'study', 'flare_up'], daysToNext: 7 },
    { answers: active, result: ['DM2', 'study', 'flare_up'], daysToNext: 7 },
    { answers: calm, result: ['DM7', 'study', 'post_flare_up'], daysToNext: 14 },
    { answers: calm, result: ['DM4', 'study', 'post_flare_up'], daysToNext: 14 },
    { answers: calm, result: ['DM4', 'study'], daysToNext: 28 },
  ];
  for (const { answers, result, daysToNext } of checks) {
    expect(await check(answers)).toEqual(result);
    letDaysPass(daysToNext);
    expect(await get('due')).toEqual({ date: new Date(clock.now).toISOString().slice(0, 10) });
    letDaysPass(-1);
    expect(await get('due')).toEqual({ date: new Date(clock.now + 86_400_000).toISOString().slice(0, 10) });
    letDaysPass(1);
  }
  close();
});

test('a second check on the same day replaces the first', async () => {
  const { check, get, letDaysPass, close } = await open();
  await check(active);
  letDaysPass(1);
  expect(await check(flareUp)).toEqual(['DM5', 'flare_up']);
  expect(await check(flareUp)).toEqual(['DM5', 'flare_up']);
  expect(await check(active)).toEqual(['DM2']);
  expect(await check(calm)).toEqual(['DM3']);
  expect(await get('due')).toEqual({ date: '2026-04-08' });
  close();
});

test('a missed check is due today until it is done', async () => {
  const { check, get, letDaysPass, close } = await open();
  await check(flareUp);
  letDaysPass(10);
  expect(await get('due')).toEqual({ date: '2026-03-20' });
  await check(flareUp);
  expect(await get('due')).toEqual({ date: '2026-03-27' });
  close();
});

test('ignores answers after the one that ends the check, and outdated laboratory values', async () => {
  const { send, close } = await open();
  const measured = (value: number, sampled_on: string, unit_value = 'µg/g') => ({
    ...calm,
    has_value: true,
    sampled_on,
    value: { value, unit_type: 'calprotectin', unit_value },
  });
  const resultOf = async (answers: object, disease?: string) => (await send(answers, disease)).data.modal;
  expect(await resultOf(measured(400, '2026-03-02'))).toBe('DM1');
  expect(await resultOf(measured(40, '2026-03-02'))).toBe('DM4');
  expect(await resultOf(measured(400, '2026-01-02'))).toBe('DM4');
  expect(await resultOf({ ...measured(400, '2026-03-02'), has_value: false })).toBe('DM4');
  expect(await resultOf({ ...active, flare_up: true })).toBe('DM5');

  const crohnAnswers = { ...calm, interruptions: 1, belly: 2, has_value: true, sampled_on: '2026-03-02' };
  const crp = (value: number, unit_value: string) => ({ ...crohnAnswers, value: { value, unit_type: 'crp', unit_value } });
  expect(await resultOf(crp(1.5, 'mg/l'), 'IBD:CD')).toBe('DM4');
  expect(await resultOf(crp(1.5, 'mg/dl'), 'IBD:CD')).toBe('DM1');
  close();
});

test('refuses missing and invalid answers, and changes nothing', async () => {
  const { account, send, get, close } = await open();
  const { flare_up: _first, ...others } = calm;
  for (const answers of [
    {},
    others,
    { ...calm, days_with_blood: null },
    { ...calm, strength: chosen('unheard-of') },
    { flare_up: 'yes' },
  ]) {
    expect(await send(answers)).toMatchObject({ status: 400 });
  }
  expect(await get('due')).toEqual({});
  account.metadata.diseases = ['IBS'];
  expect(await send(calm, '')).toMatchObject({ status: 404 });
  close();
});

describe.each(Object.entries({ crohn, colitis }))('the questions for %s', (_, questions) => {
  const all = Object.values(questions);

  test('use every type, and give points only for possible answers', () => {
    expect([...new Set(all.map(({ type }) => type))].toSorted()).toEqual(
      ['boolean', 'date', 'decimal', 'integer', 'multiple_choice', 'scale', 'single_choice'].toSorted(),
    );
    const unreached = all.flatMap((question) => {
      const highest = 'maximum' in question ? question.maximum : Infinity;
      const canBe = (answer: string) => ('choices' in question ? Object.hasOwn(question.choices, answer) : Number(answer) <= highest);
      return 'points' in question ? Object.keys(question.points).filter((answer) => !canBe(answer)) : [];
    });
    expect(unreached).toEqual([]);
  });

  test('have all texts, and no choice with characters that the app would read as separators', () => {
    const texts = JSON.stringify(all).match(/"(?:de|en)":"[^"]*"/g) ?? [];
    expect(texts.length).toBeGreaterThan(30);
    expect(texts.filter((text) => text.endsWith(':""'))).toEqual([]);
    const labels = all.flatMap((question) => ('choices' in question ? Object.values(question.choices) : []));
    expect(labels.flatMap(({ de, en }) => [de, en]).filter((label) => /- |[[\]\n]/.test(label))).toEqual([]);
  });
});
