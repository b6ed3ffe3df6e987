import { spawnSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import path from 'node:path';

import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { saveSymptomCheck } from '../programmes/symptomCheck';
import { answerForDemo } from '../questionnaires';
import { filesInZip, pagesOfPdf, problemsInRecord } from '../testing/readers';
import { createDevice, openTestApp, type TestApp } from '../testing/testApp';

let server: TestApp;
let session: Record<string, string>;
let account: Account;
beforeEach(async () => {
  server = await openTestApp();
  ({ session } = await server.signUp('ada@example.org', createDevice()));
  account = accountByEmail(server.context, 'ada@example.org') as Account;
});
afterEach(() => server.close());

const post = (address: string, body?: object) => server.send('POST', `/api/${address}`, body, session);
async function fetchFile(address: string, language = 'de') {
  const answer = await server.app.request(`/api/${address}`, { headers: { 'Accept-Language': language, ...session } });
  return { status: answer.status, bytes: new Uint8Array(await answer.arrayBuffer()) };
}
const report = async (language?: string) => pagesOfPdf((await fetchFile('v2/programmes/therapy-report/pdf/', language)).bytes).join(' ');
const record = async (language?: string) => new TextDecoder().decode((await fetchFile('v4/auth/data-export/fhir/', language)).bytes);

const moment = '2026-03-09T08:15:00.000Z';
const entryOf = (realmIdString: string, trackingType: string, fields: object) => ({
  realmIdString,
  trackingType,
  timestamptracking: moment,
  timestampLastModified: moment,
  ...fields,
});

const photo = new Uint8Array([255, 216, 255, 7]);

/** Writes a journal with meals, photos and favourites, and exports it. */
async function exportedArchive() {
  const customFoodItems = [{ realmIdString: 'food-1', name: 'Omas Mehl' }];
  const banana = [{ id: 3272 }];
  const meal = { realmIdString: 'meal-1', name: 'Süßes: "Crêpe"', foodItems: banana, foodItemSchemas: banana, customFoodItems };
  for (const entry of [
    entryOf('e-1', 'notes', { text: '- kein Kaffee; viel Wasser' }),
    entryOf('e-2', 'stool', { value: 57, tags: 'urgent|wie immer' }),
    entryOf('e-3', 'food', { mealItems: [meal] }),
    entryOf('e-4', 'food', { mealItems: [{ realmIdString: 'meal-2', name: 'Verworfen' }], deleted: true }),
    entryOf('e-5', 'medications2', { value: 1500, medication: { id: 7, name: 'Mittel' }, medicationUnit: { id: 1, name: 'Tablet(s)' } }),
    entryOf('e-6', 'medications2', { value: 250, medication: null, text: 'Omas Tropfen', medicationUnit: { id: 4, name: 'ml' } }),
  ]) {
    expect((await post('v4/tracking/postTrackingDataPoint/', entry)).status).toBe(200);
  }
  const favourite = { realmIdString: 'meal-3', name: 'Frühstück', foodItemSchemas: banana, isFavourite: true };
  expect((await post('v4/tracking/postMealItem/', { ...favourite, timestampLastModified: moment })).status).toBe(200);
  const former = { ...favourite, realmIdString: 'meal-4', name: 'Verworfen', isFavourite: false };
  expect((await post('v4/tracking/postMealItem/', { ...former, timestampLastModified: moment })).status).toBe(200);
  account.metadata.favouriteFoodItems = [3272];
  expect((await post('v2/recipes/favourites/', { recipe_id: 1, is_favourite: true })).status).toBe(200);
  for (const meal of ['meal-1', 'meal-2', 'meal-3', 'meal-4']) {
    await server.app.request(`/api/v4/tracking/uploadMealItemImage/${meal}/`, { method: 'PUT', headers: session, body: photo });
  }

  const latest = 'v4/auth/data-export/latest/';
  expect((await fetchFile(latest)).status).toBe(204);
  expect((await post('v4/auth/data-export/request/')).status).toBe(202);
  expect((await post('v4/auth/data-export/request/')).status).toBe(409);
  expect((await fetchFile(latest)).status).toBe(204);
  server.clock.now += 5000;
  const answer = await server.app.request(`/api/${latest}`, { headers: { 'Accept-Language': 'de', ...session } });
  const bytes = new Uint8Array(await answer.arrayBuffer());
  expect([answer.status, answer.headers.get('Content-Length')]).toEqual([200, `${bytes.length}`]);
  return bytes;
}

// Developers may not have `unzip`; CI installs it.
const whereUnzipIs = spawnSync('unzip', ['-v']).error ? describe.skip : describe;

whereUnzipIs('`unzip`, the strictest reader of all,', () => {
  test('finds no fault in the archive', async () => {
    const zip = path.join(server.folder, 'export.zip');
    writeFileSync(zip, await exportedArchive());
    expect(spawnSync('unzip', ['-tq', zip]).status).toBe(0);
  });
});

test('the archive holds the journal with its photos, in files that a spreadsheet reads', async () => {
  const content = filesInZip(await exportedArchive());
  expect(Object.entries(content).filter(([name]) => name.endsWith('.jpg'))).toEqual([
    ['Fotos/2026-03-09 Süßes Crêpe.jpg', photo],
    ['Fotos/Frühstück.jpg', photo],
  ]);
  const files = Object.fromEntries(
    Object.entries(content).map(([name, file]) => [name, new TextDecoder('utf-8', { ignoreBOM: true }).decode(file)]),
  );
  expect(files['Tagebuch.csv']?.split('\r\n')).toEqual([
    '\uFEFFDatum;Uhrzeit;Eintrag;Wert (0–100);Angabe;Einzelheiten;Foto',
    `2026-03-09;09:15;Notizen;;"'- kein Kaffee; viel Wasser";;`,
    '2026-03-09;09:15;Stuhl;57;Wurstartig mit glatter Oberfläche;dringend, wie immer;',
    '2026-03-09;09:15;Essen und weitere Getränke;;"Süßes: ""Crêpe""";Banane, Omas Mehl;2026-03-09 Süßes Crêpe.jpg',
    '2026-03-09;09:15;Medikamente;;Mittel: 1,5 Tablette(n);;',
    '2026-03-09;09:15;Medikamente;;Omas Tropfen: 0,25 ml;;',
    '',
  ]);
  expect(files['Lebensmittel und Medikamente.csv']?.split('\r\n').slice(1)).toEqual([
    'Eigenes Lebensmittel;Omas Mehl',
    'Favorit: Lebensmittel;Banane',
    expect.stringMatching(/^Favorit: Rezept;\p{L}{3}/u),
    'Favorit: Mahlzeit;Frühstück: Banane',
    'Medikament;Mittel',
    'Medikament;Omas Tropfen',
    '',
  ]);
  expect(JSON.parse(files['Tagebuch.json'] ?? '')).toMatchObject({
    meals: [{ name: 'Frühstück', foodItemSchemas: [{ id: 3272, name: 'Banane' }] }],
  });
  expect(files['Konto.csv']).toContain('ada@example.org');
  const everything = Object.values(files).join('');
  expect(everything).not.toContain('Verworfen');
  expect(everything).not.toContain(account.passwordHash);
});

test.each([
  ['de', 'Symptomschwere', 'Lebensqualität', 'Die Werte sind Muster ohne klinische Aussagekraft.'],
  ['en', 'Symptom severity', 'Quality of life', 'The scores are samples without clinical value.'],
])('report and patient record (%s) show the numbers of the result page', async (language, severity, life, sample) => {
  account.metadata.diseases = ['IBS'];
  answerForDemo(server.context, account, 'IBS-main', '2026-01-10T09:00:00.000Z');
  answerForDemo(server.context, account, 'IBS-week-4', '2026-02-08T09:00:00.000Z');
  await post('v4/tracking/postTrackingDataPoint/', entryOf('e-1', 'pain', { value: 75 }));
  const { data } = await server.send('GET', '/api/v2/questionnaires/IBS-main/report/', undefined, session);
  const results = (data as unknown as { reports: { scoreSSS: number; scoreQOL: number }[] }).reports;
  // Rounded as in the app.
  const severities = results.map(({ scoreSSS }) => Math.round((scoreSSS / 500) * 100));
  const lives = results.map(({ scoreQOL }) => Math.round(scoreQOL));
  expect(severities).toEqual([68, 61]);

  const text = (await report(language)).replaceAll(/\s+/g, ' ');
  expect(text).toContain(`${severity} ${severities.join(' ')} `);
  expect(text).toContain(`${life} ${lives.join(' ')} `);
  // The dates contain the year, because a user who misses a questionnaire may answer the next one a year later.
  expect(text).toContain(language === 'de' ? ' 10. Jan. 2026 8. Feb. 2026 ' : ' 10 Jan 2026 8 Feb 2026 ');
  expect(text).toMatch(language === 'de' ? /Bauchschmerzen – 7,5 –/ : /Tummy pain – 7\.5 –/);
  expect(text).toContain(sample);

  const xml = await record(language);
  expect(problemsInRecord(xml)).toEqual([]);
  expect([...xml.matchAll(/<valueQuantity><value value="(\d+)"/g)].map(([, value]) => Number(value))).toEqual(
    severities.flatMap((value, index) => [value, lives[index]]),
  );
  expect(xml).toContain(`<text value="${sample}"/>`);
  expect(problemsInRecord(xml.replace(/<title [^>]*>/, ''))).toEqual(['Composition/title: Missing property']);
});

test('the therapy report lists findings that have no scale, such as blood, and the danger signs of the latest questionnaire', async () => {
  const on = (day: number, fields: object) => {
    const timestamptracking = new Date(Date.parse(moment) - day * 86_400_000).toISOString();
    return post('v4/tracking/postTrackingDataPoint/', entryOf(`e-${day}`, 'stool', { timestamptracking, ...fields }));
  };
  for (let day = 0; day < 14; day++) {
    await on(day, { value: 100, tags: 'urgent|blood' });
  }
  await on(40, { value: 57, tags: 'blood' });
  await on(60, { value: 100, tags: 'blood' });
  const german = await report();
  expect(german).toContain('Blut im Stuhl: an 15 Tagen der letzten acht Wochen');
  expect(german).toContain('Flüssiger Stuhl: an 14 Tagen der letzten acht Wochen');
  expect(german).not.toContain('keine Beschwerden eingetragen');
  expect(german).not.toContain('ärztlich abklären');

  expect(german).not.toContain('Harter oder kein Stuhl');

  account.metadata.diseases = ['IBS'];
  answerForDemo(server.context, account, 'IBS-main', '2026-01-10T09:00:00.000Z', { alarm_signs: [2] });
  answerForDemo(server.context, account, 'IBS-week-4', '2026-02-08T09:00:00.000Z', { alarm_signs: [1, 3] });
  expect((await report()).replaceAll(/\s+/g, ' ')).toContain('Bitte ärztlich abklären Fragebogen, 8. Feb. 2026 Blut im Stuhl, Fieber');
});

test.each([
  [
    'de',
    'Bitte ärztlich abklären Warnzeichen im Symptom-Check Beginn Zuletzt genannt Blut im Erbrochenen 1. März 2026 10. März 2026 Schwarzer Stuhl oder Blut im Stuhl keine Angabe 10. März 2026 ',
  ],
  [
    'en',
    'Please see a doctor about this Warning signs in the symptom check Onset Last reported Blood in the vomit 1 Mar 2026 10 Mar 2026 Black stool, or blood in the stool not given 10 Mar 2026 ',
  ],
])('the report (%s) lists the signs of the symptom check with dates, and never says "no symptoms"', async (language, signs) => {
  account.metadata.timezone = 'America/New_York'; // where midnight of the 1st in UTC is still February
  await post('v4/tracking/postTrackingDataPoint/', entryOf('e-1', 'stool', { value: 57 }));
  const symptoms = [
    { id: 303, started: '2026-03-01' },
    { id: 304, started: null },
  ];
  await post('v2/programmes/5/symptom-checker/', { symptoms });
  const text = (await report(language)).replaceAll(/\s+/g, ' ');
  expect(text).toContain(signs);
  expect(text).not.toMatch(/keine Beschwerden|No symptoms/);
});

test('the report lists the signs of the latest symptom check without a time limit, and earlier ones for eight weeks', async () => {
  const signs = async () => (await report()).match(/ärztlich abklären|Fieber|Gewichtsverlust|Blässe/g);
  const checkOn = (day: string, ...ids: number[]) => {
    const symptoms = ids.map((id) => ({ id, started: null }));
    saveSymptomCheck({ ...server.context, now: () => new Date(day) }, account, symptoms);
  };
  checkOn('2026-01-05', 107);
  expect(await signs()).toEqual(['ärztlich abklären', 'Blässe']);
  checkOn('2026-02-01', 102, 103);
  checkOn('2026-03-01', 102);
  account.metadata.diseases = ['IBS'];
  answerForDemo(server.context, account, 'IBS-main', '2026-01-10T09:00:00.000Z', { alarm_signs: [1] });
  expect(await signs()).toEqual(['ärztlich abklären', 'Gewichtsverlust', 'Fieber']);
});

test('the report lists constipation, vomiting and symptoms in the user’s own words, and then never says that there were none', async () => {
  const values = { 1: [14], 2: [0, 0], 3: [0, 57], 4: [28, 14], 5: [42] }; // day 3 has "no stool" and, an hour later, normal stool
  for (const [day, stools] of Object.entries(values)) {
    for (const [hour, value] of stools.entries()) {
      const timestamptracking = `2026-03-0${day}T1${hour}:00:00.000Z`;
      await post('v4/tracking/postTrackingDataPoint/', entryOf(`s-${day}-${hour}`, 'stool', { timestamptracking, value }));
    }
  }
  // "No stool", recorded after midnight, belongs to the previous day. The stool of the next morning must not cancel it.
  for (const [id, time, value] of [
    ['s-6', '2026-03-07T00:30', 0],
    ['s-7', '2026-03-07T08:00', 57],
  ] as const) {
    await post('v4/tracking/postTrackingDataPoint/', entryOf(id, 'stool', { timestamptracking: `${time}:00.000Z`, value }));
  }
  await post('v4/tracking/postTrackingDataPoint/', entryOf('v-1', 'fullness', { value: 0, tags: 'nausea|vomiting' }));
  await post('v4/tracking/postTrackingDataPoint/', entryOf('a-1', 'additionalSymptoms', { text: 'Schüttelfrost' }));
  const text = await report();
  expect(text).toContain('in eigenen Worten: an einem Tag der letzten acht Wochen');
  expect(text).toContain('Harter oder kein Stuhl: an 4 Tagen der letzten acht Wochen');
  expect(text).toContain('Erbrechen: an einem Tag der letzten acht Wochen');
  expect(text).not.toContain('keine Beschwerden eingetragen');
});

test('the report lists each kind of finding, even when it is the only one in the journal', async () => {
  const cases = [
    ['stool', { value: 85 }, 'Breiiger Stuhl: an einem Tag'],
    ['stool', { value: 57, tags: 'mucus' }, 'Schleim im Stuhl: an einem Tag'],
    ['stool', { value: 57, tags: 'urgent' }, 'Dringender Stuhlgang: an einem Tag'],
    ['bloating', { value: 0, tags: 'nauseous' }, 'Übelkeit: an einem Tag'],
    ['stool', { value: 57, tags: 'full evacuation' }, 'keine Beschwerden eingetragen'],
  ] as const;
  for (const [version, [type, answer, line]] of cases.entries()) {
    const timestampLastModified = new Date(Date.parse(moment) + version).toISOString();
    await post('v4/tracking/postTrackingDataPoint/', entryOf('e-1', type, { timestampLastModified, ...answer }));
    const text = await report();
    expect(text).toContain(line);
    expect(text.match(/an einem Tag|keine Beschwerden/g)).toHaveLength(1);
  }
});

test.each([
  [{ flare_up: true }, /CED-Statuscheck, 10. März 2026 Ärztlich bestätigter Schub/],
  [{ flare_up: false, days_with_blood: 3, toilet: 1, has_value: false }, /CED-Statuscheck, 10. März 2026 Erhöhte Krankheitsaktivität/],
  [{ flare_up: false, days_with_blood: 0, toilet: 1, has_value: false }, /^(?!.*CED-Statuscheck)/],
])('the therapy report contains the check of the disease activity only when the disease is active: %o', async (given, expected) => {
  const answers = { strength: [{ id: 'far', label: 'x' }], signs: [{ id: 'none', label: 'x' }], ...given };
  const sent = Object.entries(answers).map(([slug, data]) => ({ slug, data }));
  expect((await post('disease-monitoring/checks/', { answers: sent, disease: 'IBD:UC' })).status).toBe(200);
  expect((await report()).replaceAll(/\s+/g, ' ')).toMatch(expected);
});

test('creates a valid report and patient record for a new user without data', async () => {
  account.metadata.nickname = 'Donaudampfschifffahrtsgesellschaftskapitän '.repeat(3);
  expect(await report()).toMatch(/Vorbereitung.*kein Fragebogen abgeschlossen.*nichts ins Tagebuch eingetragen/);
  expect(problemsInRecord(await record())).toEqual([]);
});

test('the patient record accepts a report only when a health ID is linked', async () => {
  expect(await server.send('POST', '/api/v4/auth/epa-export/', undefined, { 'Accept-Language': 'en', ...session })).toEqual({
    status: 400,
    data: { error: expect.stringContaining('No health ID') },
  });
  account.healthIds = [{ id: 'A123456789', organization_name: 'Barmer' }];
  const { status, data } = await post('v4/auth/epa-export/');
  expect([status, problemsInRecord(data.text ?? '')]).toEqual([200, []]);
});

test('the therapy report lists the alarm sign of an unfinished questionnaire until a later one is completed', async () => {
  const answered = '2026-02-01T08:00:00.000Z'; // by the clock of a phone that is five weeks slow
  answerForDemo(server.context, account, 'ibd-main', moment);
  const breakOff = async (slug: string, question: string, value: unknown) => {
    const { data } = await post(`v2/questionnaires/${slug}/`, {});
    const answers = [{ question, value, answered }];
    await server.send('PATCH', `/api/v2/questionnaires/${slug}/${data.id}/`, { answers, completed: null }, session);
  };
  await breakOff('ibd-week-4', 'alarm_signs', [{ id: 1 }]);
  await breakOff('ibd-week-8', 'helped', 'Tee');
  const title = 'Fragebogen, 10. März 2026';
  expect(await report()).toContain(title);
  server.clock.now += 60_000;
  answerForDemo(server.context, account, 'ibd-week-12', server.context.now().toISOString());
  expect(await report()).not.toContain(title);
});
