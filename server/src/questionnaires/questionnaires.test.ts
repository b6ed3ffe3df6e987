import { typedTexts } from '../../../packages/questionnaire/src/testing/typedTexts';
import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { createDevice, openTestApp } from '../testing/testApp';
import { answerForDemo, entryQuestionnaireCompletedOn, questionnaireSlugAt } from '.';
import { typedWordsIn } from './answers';
import { begin } from './submissions';

const ANSWERED = '2026-03-10T09:00:00.000Z';

/** Opens the app for Ada, a new user with colitis. */
async function open() {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  const ask = async (method: string, address: string, body?: object, language = 'en') =>
    server.send(method, `/api/v2/questionnaires/${address}`, body, { 'Accept-Language': language, ...session });
  const get = async (address: string, language?: string) => (await ask('GET', address, undefined, language)).data as unknown;
  return { ...server, account, session, ask, get };
}

test('stores the answers as sent, returns them in the requested language, and never reopens a completed questionnaire', async () => {
  const { context, account, ask, get, close } = await open();
  const { data: begun } = await ask('POST', 'ibd-main/', { answers: [], completed: null });
  expect((await ask('POST', 'ibd-main/', {})).data).toEqual(begun);

  const smokes = { question: 'smokes', value: { id: 2, label: 'Nein' }, answered: ANSWERED };
  const diet = {
    question: 'diet',
    value: [
      { id: 4, label: 'Anders' },
      { id: null, label: 'Nur Suppe' },
    ],
    answered: ANSWERED,
  };
  const medicine = { question: 'medicine', value: null, answered: ANSWERED };
  const record = { id: begun.id, slug: 'ibd-main', answers: [smokes, diet, medicine], completed: null, history: [] };
  expect((await ask('PATCH', `ibd-main/${begun.id}/`, record)).status).toBe(200);
  expect(await get('submissions/', 'de')).toEqual([record]);
  expect(await get('submissions/')).toMatchObject([
    { answers: [{ value: { id: 2, label: 'No' } }, { value: [{ label: 'Another way' }, { label: 'Nur Suppe' }] }, { value: null }] },
  ]);

  answerForDemo(context, account, 'ibd-main', ANSWERED);
  await ask('PATCH', `ibd-main/${begun.id}/`, record);
  expect(await get('submissions/')).toMatchObject([{ completed: ANSWERED, answers: [{}, {}, {}] }]);
  close();
});

test('completes a questionnaire only when every required question that the user was asked has an answer', async () => {
  const { context, account, ask, get, close } = await open();
  answerForDemo(context, account, 'ibd-main', ANSWERED);
  const submission = begin(context, account, 'ibd-main');
  submission.completed = null;
  const all = submission.answers;
  /** Sends the questionnaire as complete, without answers to the `open` questions. `smokes` is 1 for yes and 2 for no. */
  const complete = async (smokes: number, ...open: string[]) => {
    const answers = all
      .filter(({ question }) => !open.includes(question))
      .map((answer) => (answer.question === 'smokes' ? { ...answer, value: { id: smokes } } : answer));
    const wrongClock = '2001-01-01T00:00:00.000Z';
    return (await ask('PATCH', `ibd-main/${submission.id}/`, { answers, completed: wrongClock })).status;
  };
  expect(await complete(1, 'cigarettes')).toBe(400);
  expect(await complete(2, 'cigarettes', 'alarm_signs')).toBe(400);
  expect(await complete(2, 'hurry')).toBe(400);
  expect(await get('submissions/')).toMatchObject([{ completed: null, answers: { length: all.length } }]);
  expect(await complete(2, 'welcome', 'cigarettes', 'wish')).toBe(200);
  expect(await get('submissions/')).toMatchObject([{ completed: ANSWERED }]); // by the server's clock
  close();
});

test('a questionnaire comes in the reader’s language, with its blocks, jumps and notes', async () => {
  const { get, close } = await open();
  expect(await get('IBS-main/?exclude_legacy=true')).toMatchObject({
    slug: 'IBS-main',
    name: 'Your irritable bowel check',
    head: 'welcome',
    questions: {
      welcome: { type: 'info', next: 'diagnosed', required: false, choices: [], other_option: null, none_of_above_option: null },
      smokes: {
        slug: 'smokes',
        type: 'single_choice',
        block: 11,
        next: 'cigarettes',
        required: true,
        choices: [
          { id: 1, label: 'Yes' },
          { id: 2, label: 'No' },
        ],
        expressions: [
          {
            type: 'comparison',
            operator: '==',
            parts: [
              { type: 'answer', question: 'smokes' },
              { type: 'literal', value: '2' },
            ],
            outcome: { type: 'GO_TO', question: 'active_days' },
          },
        ],
      },
      belly_pain: { minimum: 0, maximum: 10, placeholder: 'not at all||hard to bear' },
      alarm_signs: { is_important: true, expressions: [{ operator: '!=', outcome: { type: 'SHOW_DISCLAIMER' } }] },
      wish: { next: null, required: false },
    },
  });
  expect(await get('blocks/?questionnaire_slug=ibs-main', 'de')).toMatchObject({
    results: [{ id: 11, section_name: 'Über dich', order: 0, time_estimate: 3 }, { id: 12 }, { id: 13 }, { id: 14 }, { id: 15 }],
  });
  close();
});

test('refuses answers that do not fit their question, and changes nothing', async () => {
  const { ask, get, close } = await open();
  const { data } = await ask('POST', 'ibd-main/', {});
  const odd = [
    { question: 'smokes', value: { id: 7, label: 'Perhaps' } },
    { question: 'smokes', value: 'Yes' },
    { question: 'meals', value: 3 },
    { question: 'unheard-of', value: '' },
  ];
  for (const answer of odd) {
    const answers = [
      { question: 'meals', value: '3', answered: ANSWERED },
      { ...answer, answered: ANSWERED },
    ];
    expect(await ask('PATCH', `ibd-main/${data.id}/`, { answers, completed: null })).toMatchObject({ status: 400 });
  }
  expect(await get('submissions/')).toMatchObject([{ answers: [] }]);
  expect((await ask('PATCH', `HB-main/${data.id}/`, { answers: [] })).status).toBe(404);
  expect((await ask('GET', 'nothing/')).status).toBe(404);
  close();
});

test('updates the account’s allergies as soon as one is ticked or unticked', async () => {
  const { account, ask, close } = await open();
  account.metadata.allergies = ['birch', 'lactose'];
  const { data } = await ask('POST', 'ibd-main/', {});
  const tick = (...ids: (number | null)[]) => {
    const value = ids.map((id) => ({ id, label: 'x' }));
    return ask('PATCH', `ibd-main/${data.id}/`, { answers: [{ question: 'allergies', value, answered: ANSWERED }], completed: null });
  };
  await tick(6, 98, null);
  expect(account.metadata.allergies).toEqual(['birch', 'lactose', 'nuts']);
  await tick(99);
  expect(account.metadata.allergies).toEqual(['birch', 'lactose']);
  close();
});

test.each([
  ['allergies', 'Erdnüsse, Reis und Kiwi', ['peanut']],
  ['allergies', 'EIER', ['egg']],
  ['allergies', 'ein Medikament', []],
  ['allergies', 'Walnuss', ['nuts']],
  ['allergies', 'oat, clam and walnuts', ['gluten', 'nuts', 'molluscs']],
  ['allergies', 'gegen Nüssen, Krustentiere', ['nuts', 'crustaceans']],
  ['allergies', 'Erdnüsse'.normalize('NFD'), ['peanut']],
  ['allergies', 'Laktose', ['lactose']],
  ['intolerances', 'Gluten und Soja', ['gluten', 'soy']],
  ['intolerances', 'Milch', ['lactose']],
])('recognises allergens typed under %s: "%s"', async (question, label, allergies) => {
  const { account, ask, close } = await open();
  account.metadata.allergies = [];
  const { data } = await ask('POST', 'ibd-main/', {});
  const value = [
    { id: 98, label: 'x' },
    { id: null, label },
  ];
  await ask('PATCH', `ibd-main/${data.id}/`, { answers: [{ question, value, answered: ANSWERED }], completed: null });
  expect(account.metadata.allergies).toEqual(allergies);
  close();
});

test.each(typedTexts)('finds the same words in "%s" as the app', (label, words) => {
  expect(typedWordsIn([{ id: null, label }])).toEqual(words);
});

test('reports the completed questionnaires of the programme, the oldest first, with the same numbers in the CSV table', async () => {
  const { context, account, ask, get, close } = await open();
  expect(await get('ibd-main/report/')).toEqual({ track: 'IBD', reports: [] });
  expect((await ask('GET', 'ibd-main/report/pdf/')).status).toBe(404);
  await ask('POST', 'IBD-main/', {}); // begun under its slug in another case, and not finished
  answerForDemo(context, account, 'ibd-week-4', '2026-02-10T09:00:00.000Z');
  answerForDemo(context, account, 'ibd-main', '2026-01-10T09:00:00.000Z');
  answerForDemo(context, account, 'HB-main', '2026-01-11T09:00:00.000Z');
  await ask('POST', 'ibd-week-8/', {});

  expect(entryQuestionnaireCompletedOn(context, account)).toBe('2026-01-10T09:00:00.000Z');
  const { reports } = (await get('ibd-week-4/report/')) as { reports: Record<string, unknown>[] };
  expect(reports).toMatchObject([
    // scoreSSS: 7 × 15 + 7 × 15 + 5 × 20 + 30
    { slug: 'ibd-main', completed: '2026-01-10T09:00:00.000Z', scoreSSS: 340, textSSS: expect.stringContaining('a lot of trouble') },
    { slug: 'ibd-week-4', scoreSSS: 290 },
  ]);
  const table = (await ask('GET', 'ibd-main/report/csv/')).data.text?.split('\r\n') ?? [];
  expect(table).toHaveLength(1 + 2 * 5 + 1);
  expect(table[1]).toBe('Your bowel check,2026-01-10,Functional symptoms,68,low,The scores are samples without clinical value.');
  const document = await ask('GET', 'ibd-main/report/pdf/');
  expect(document).toMatchObject({ status: 200, data: { text: expect.stringMatching(/^%PDF-1\.7/) } });
  expect((await ask('GET', 'ibd-main/report/csv/', undefined, 'de')).data.text).toContain(
    'Dein Darm-Check;2026-01-10;Funktionelle Verdauungsbeschwerden;68;niedrig',
  );
  close();
});

test('reports a ticked alarm sign as a danger sign to people with an irritable bowel', async () => {
  const { context, account, ask, get, close } = await open();
  answerForDemo(context, account, 'IBS-main', ANSWERED);
  const [submission] = (await get('submissions/')) as { id: number; answers: { question: string }[] }[];
  const answers = submission?.answers.map((answer) =>
    answer.question === 'alarm_signs' ? { ...answer, value: [{ id: 1, label: 'Blood in the stool' }] } : answer,
  );
  expect((await ask('PATCH', `IBS-main/${submission?.id}/`, { ...submission, answers })).status).toBe(200);
  expect(await get('IBS-main/report/')).toMatchObject({
    track: 'IBS',
    reports: [{ signsDanger: [{ name: 'Blood in the stool' }], signsMain: [{}, {}], signsOther: [] }],
  });
  expect(questionnaireSlugAt(account, 2)).toBe('ibd-week-8');
  close();
});

test.each([
  ['10', 100, [{ name: 'Very low spirits', description: expect.stringContaining('0800 111 0 111') }]],
  ['5', 70, [{ name: 'Very low spirits' }]],
  ['4', 64, []],
])('lists the crisis line as a danger sign only when the score is bad (grey days: %s)', async (grey, scorePHQ9, signsDanger) => {
  const { context, account, get, close } = await open();
  answerForDemo(context, account, 'ibd-main', ANSWERED);
  const given: Record<string, unknown> = { grey_days: grey, company: { id: 4 } };
  for (const answer of begin(context, account, 'ibd-main').answers) {
    answer.value = given[answer.question] ?? answer.value;
  }
  expect(await get('ibd-main/report/')).toMatchObject({ reports: [{ scorePHQ9, signsDanger }] });
  close();
});

test('shows the same duration on a questionnaire’s card as in its intro', async () => {
  const { send, session, get, close } = await open();
  const { data: card } = await send('GET', '/api/v3/programmes/articles/201/', undefined, session);
  expect(await get(`${card.questionnaire}/`)).toMatchObject({ intro: expect.stringContaining(` ${Number(card.duration) / 60} minutes`) });
  close();
});
