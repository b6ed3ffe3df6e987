/*
 * Drives the app's downloads in a browser (the zip archive of all data, the therapy report as a
 * PDF, the patient record as XML) and opens the received bytes to check their contents. Along the
 * way several tests make requests fail, at the backend or in the browser, and expect a retry or an
 * error message. They also look for files left unencrypted on the device, which must be gone once
 * a download is finished, cancelled or abandoned. Where a timer matters, the page's clock is
 * installed before the export starts, so that the test can move it forward.
 */
import { once } from 'node:events';
import { createServer, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';

import { type Page } from '@playwright/test';

import { filesInZip, pagesOfPdf, problemsInRecord } from '../server/src/testing/readers';
import { emulateSmallPhone, findAccessibilityFaults } from './accessibility';
import { listUnencryptedFiles, tapAndDownload } from './deviceFiles';
import { enterCredentials, expect, home, openProfile, openTherapyReport, signIn, test } from './kelvo';
import { openResults } from './questionnaire';
import { choosePhoto, saveAll, writeNote } from './tracking';

/**
 * The same pattern goes to route and later to unroute, which finds the handler to remove by the
 * pattern it was registered with.
 */
const LATEST = '**/data-export/latest/';
const MINUTE = 60_000;

/**
 * A file missing from the archive decodes to an empty text, so the test fails at its toContain
 * check and not with an exception here.
 */
const textOf = (bytes?: Uint8Array) => new TextDecoder().decode(bytes);
const start = (page: Page) => page.getByTestId('health_data_export_start_button');
const download = (page: Page) => page.getByTestId('health_data_export_download_button');

test('exports all data as a zip file, even if a photo has to be sent again and the session renewed', async ({ page, backend }) => {
  test.slow();
  await signIn(page);
  await writeNote(page, 'Heute mit Omas Brühe');
  await page.getByTestId('foodCategory').tap();
  await page.getByTestId('food_name_text_input').fill('Suppe');
  await choosePhoto(page);
  // Must be set before saving, so that the first upload of the photo is the one refused. The poll
  // below then waits until exactly that one refusal has been recorded, which means the photo is
  // still unsent when the export begins.
  await backend.fail({ path: 'uploadMealItemImage', status: 503 });
  await saveAll(page);
  await expect.poll(async () => (await backend.requests('uploadMealItemImage')).map(({ status }) => status)).toEqual([503]);

  await openProfile(page, 'HealthDataExport');
  // The export's first request is answered as if the session had run out; the download button can
  // only appear if the app gets past that by itself.
  await backend.fail({ path: 'data-export/latest', status: 401 });
  await start(page).tap();
  const { name, bytes } = await tapAndDownload(download(page));
  expect(name).toBe('Kelvo_Datenexport.zip');
  const files = filesInZip(bytes);
  expect(textOf(files['Tagebuch.csv'])).toContain('Heute mit Omas Brühe');
  // Only the folder and the end of the name are fixed. If no entry matches, the picture below is
  // empty and createImageBitmap rejects, which fails the test.
  const [photo] = Object.keys(files).filter((file) => /^Fotos\/.* Suppe\.jpg$/.test(file));
  // The bytes cross into the page as base64 text. Decoding them there shows that the entry is a
  // real picture, and gives its width.
  const picture = Buffer.from(files[photo ?? ''] ?? []).toString('base64');
  const width = await page.evaluate(
    async (data) => (await createImageBitmap(new Blob([Uint8Array.from(atob(data), (c) => c.charCodeAt(0))]))).width,
    picture,
  );
  expect(width).toBe(1200);
  await expect(page.getByTestId('profile')).toBeVisible();
  // Polls because the profile page may already be visible while the file is still being deleted.
  await expect.poll(() => listUnencryptedFiles(page)).toEqual([]);
});

test('deletes an exported archive from the device after a minute, and as soon as its page is left', async ({ page }, testInfo) => {
  test.slow();
  await emulateSmallPhone(page, 'en');
  await signIn(page);
  await openProfile(page, 'HealthDataExport');
  await expect(start(page)).toBeVisible();
  const faults = await findAccessibilityFaults(page, 'data export', testInfo);
  // Comes before the export, so that the timer started with the archive runs on the clock that
  // fastForward moves.
  await page.clock.install();
  await start(page).tap();
  await expect(download(page)).toBeVisible();
  faults.push(...(await findAccessibilityFaults(page, 'archive', testInfo)));
  // Exactly one file must exist now. Without this check, the empty list expected after a minute
  // would prove nothing.
  expect([faults, await listUnencryptedFiles(page)]).toEqual([[], [expect.anything()]]);
  await page.clock.fastForward(MINUTE);
  await page.getByTestId('health_data_export_modal_timeout_ok_button').tap();
  // Looks once, without polling: when the user has confirmed the notice, the file must already be
  // gone.
  expect(await listUnencryptedFiles(page)).toEqual([]);

  await page.getByTestId('health_data_export_request_new_button').tap();
  await expect(download(page)).toBeVisible();
  // A reload discards the page's timers, so the deletion after a minute can no longer happen. The
  // file has to be removed on the way through the new sign-in, before the home page shows.
  await page.reload(); // as after a crash
  await enterCredentials(page, 'mia@kelvo.example');
  await expect(home(page)).toBeVisible();
  expect(await listUnencryptedFiles(page)).toEqual([]);

  await openProfile(page, 'HealthDataExport');
  await start(page).tap();
  await expect(download(page)).toBeVisible();
  await page.goBack(); // the phone's back key asks first
  await page.getByTestId('health_data_export_modal_cancel_button').tap();
  await expect(page.getByTestId('profile')).toBeVisible();
  await expect.poll(() => listUnencryptedFiles(page)).toEqual([]);
});

test('a download that breaks off ends in an error, one whose page is left is ended, and neither leaves a file', async ({ page }) => {
  test.slow();
  /** Sends the first half of a large archive. */
  const server = createServer((_request, response) => {
    // Announces 20,000,000 bytes, of which only 10,000,000 follow. The browser therefore regards
    // the download as unfinished until the connection closes.
    response.writeHead(200, { 'Content-Type': 'application/zip', 'Content-Length': 20_000_000 });
    // Once the first half is written, the server emits its own event 'half' with the response.
    // That hands the open response to the test, which can destroy it or keep it waiting.
    response.write(Buffer.alloc(10_000_000), () => server.emit('half', response));
  }).listen(0, '127.0.0.1');
  // Port 0 lets the system choose a free port, so the address used in the route below is known
  // only after this event.
  await once(server, 'listening');
  const breakOff = (response: ServerResponse) => response.destroy();
  // While this listener is attached, each attempt breaks off half-way, the app's retries included.
  server.on('half', breakOff);

  await signIn(page);
  await openProfile(page, 'HealthDataExport');
  // Redirects only the download to the local server; other requests still reach the backend.
  await page.route(LATEST, (route) => route.continue({ url: `http://127.0.0.1:${(server.address() as AddressInfo).port}` }));
  await page.clock.install();
  await start(page).tap();
  const understood = page.getByTestId('health_data_export_modal_error_ok_button');
  // One long jump would not do: a retry's pause begins only when the attempt before it has failed,
  // and that takes real time. So each round moves the clock by ten seconds and then looks briefly
  // for the error.
  await expect(async () => {
    await page.clock.fastForward(10_000); // the app tries again ten times, with longer and longer pauses
    await expect(understood).toBeVisible({ timeout: 500 });
  }).toPass({ intervals: [100] });
  expect(await listUnencryptedFiles(page)).toEqual([]);

  // From here on a response stays open after its first half, which holds the next download in the
  // middle.
  server.off('half', breakOff);
  await understood.tap();
  await start(page).tap();
  const [response] = (await once(server, 'half')) as [ServerResponse];
  // The unfinished download already has a file on the device, so leaving the page has something to
  // clean up.
  await expect.poll(() => listUnencryptedFiles(page)).toEqual([expect.anything()]);
  // The listener for 'close' is attached before the tap, so the event can't be missed. It shows
  // that leaving the page ends the transfer itself, since the server never closes this response.
  await Promise.all([once(response, 'close'), page.getByTestId('back').last().tap()]);
  await expect.poll(() => listUnencryptedFiles(page)).toEqual([]);

  await page.unroute(LATEST);
  await page.getByTestId('profile_HealthDataExport').tap();
  await start(page).tap();
  expect(Object.keys(filesInZip((await tapAndDownload(download(page))).bytes))).toContain('Tagebuch.csv');
  server.close();
});

for (const [language, title] of [
  ['de', 'Therapiebericht'],
  ['en', 'Therapy report'],
] as const) {
  test(`the therapy report and the patient record (${language}) contain the same scores as the result page`, async ({ page }, testInfo) => {
    await emulateSmallPhone(page, language);
    await signIn(page, 'nora@kelvo.example');
    await openResults(page, 'IBS-week-8');
    const results = await page.getByTestId('questionnaire-result-scroll').innerText();
    // The result page gives quality of life first and severity second, while both documents are
    // expected to give them the other way round. With "40 /100" and "65 /100" on the page, life is
    // "40", severity is "65", and the documents must yield ["65", "40"].
    const [life = '', severity = ''] = [...results.matchAll(/(\d+)\s*\/100/g)].map(([, value]) => value ?? '');
    await page.getByTestId('questionnaire-result-close').tap();
    const faults: string[] = [];

    await openTherapyReport(page);
    await expect(page.getByTestId('Therapy_report_download_button')).toBeVisible();
    faults.push(...(await findAccessibilityFaults(page, 'therapy report', testInfo)));
    const pdf = await tapAndDownload(page.getByTestId('Therapy_report_download_button'));
    expect(pdf.name).toMatch(/^TherapyReport-\d{4}-\d\d-\d\d\.pdf$/);
    // Line breaks in the PDF depend on its layout, so runs of white space become single spaces
    // before anything is searched.
    const text = pagesOfPdf(pdf.bytes).join(' ').replaceAll(/\s+/g, ' ');
    expect(text).toContain(title);
    // Takes only numbers followed by a rating, such as " 65 hoch". As the whole list is compared,
    // a third rated number would fail the test too.
    expect([...text.matchAll(/ (\d+) (niedrig|hoch|low|high)\b/g)].map(([, value]) => value)).toEqual([severity, life]);

    await page.getByTestId('back').last().tap();
    await openProfile(page, 'InteroperabilityVazozExport');
    await expect(page.getByTestId('patient_record_intro')).toBeVisible();
    faults.push(...(await findAccessibilityFaults(page, 'patient record', testInfo)));
    const record = await tapAndDownload(page.getByTestId('interoperabilityVazozExport.secondarycta'));
    expect(record.name).toBe('data.xml');
    const xml = textOf(record.bytes);
    expect(problemsInRecord(xml)).toEqual([]);
    const sent = [...xml.matchAll(/<valueQuantity><value value="(\d+)"/g)].map(([, value]) => value);
    // The record may hold other quantities before these, so only its last two are compared.
    expect(sent.slice(-2)).toEqual([severity, life]);
    // Checked last, so that an accessibility fault doesn't keep the contents of the documents from
    // being compared.
    expect(faults).toEqual([]);
  });
}

test('shows no error when the user cancels sharing a report, and leaves no file on the device', async ({ page }) => {
  await signIn(page);
  // The Web Share API reports a cancelled share as an AbortError. The replacement lives in the
  // loaded page, so it has to come after the sign-in and would be lost with a reload.
  await page.evaluate(() => {
    const share = () => Promise.reject(new DOMException('', 'AbortError'));
    Object.assign(navigator, { canShare: () => true, share });
  });
  await openTherapyReport(page);
  const button = page.getByTestId('Therapy_report_download_button');
  // Starts waiting before the tap, because a quick response could otherwise be missed.
  const report = page.waitForResponse('**/therapy-report/pdf/');
  await button.tap();
  await report;
  // toBeHidden passes at once when the text is absent, so the test first waits for the response
  // and for the button to be usable again.
  await expect(button).toBeEnabled();
  await expect(page.getByText('Download fehlgeschlagen')).toBeHidden();
  expect(await listUnencryptedFiles(page)).toEqual([]);

  // The counterpart: a request that really fails must show the very message whose absence was
  // checked above.
  await page.route('**/therapy-report/pdf/', (route) => route.abort());
  await button.tap();
  await expect(page.getByText('Download fehlgeschlagen')).toBeVisible();
  await page.getByTestId('therapy_report_error_button').tap();
  await expect(button).toBeEnabled();
});

test('the report and the archive also contain entries that could not be sent before', async ({ page, backend }) => {
  const enter = async (category: string, text: string) => {
    // Blocks sending in the browser just while the entry is saved, so the entry stays on the
    // device. Once the route is removed, a later attempt can reach the backend.
    await page.route('**/postTrackingDataPoint/', (route) => route.abort());
    await page.getByTestId('tab_bar_track_button').tap();
    await page.getByTestId(category).tap();
    await page.getByRole('textbox').last().fill(text);
    await saveAll(page);
    await page.unroute('**/postTrackingDataPoint/');
  };
  await signIn(page, 'nora@kelvo.example');
  await enter('additionalSymptomsCategory', 'Schüttelfrost');
  await openTherapyReport(page);
  // The entry's next attempt is refused by the server as well. The report must then end in an
  // error, not in a PDF without the entry, and the second tap must deliver it.
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 });
  await page.getByTestId('Therapy_report_download_button').tap();
  await page.getByTestId('therapy_report_error_button').tap();
  const { bytes } = await tapAndDownload(page.getByTestId('Therapy_report_download_button'));
  expect(pagesOfPdf(bytes).join(' ').replaceAll(/\s+/g, ' ')).toContain('Andere Beschwerden, in eigenen Worten: an einem Tag');

  await page.getByTestId('back').last().tap();
  await enter('notesCategory', 'Im Zug eingetragen');
  await openProfile(page, 'HealthDataExport');
  await start(page).tap();
  const files = filesInZip((await tapAndDownload(download(page))).bytes);
  expect(textOf(files['Tagebuch.csv'])).toContain('Im Zug eingetragen');
});
