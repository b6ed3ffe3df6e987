/*
 * Tests what reaches the server and the disk: query strings, media downloads and questionnaire
 * URLs. Downloads run against a mocked `fetch` with scripted statuses, while the questionnaire
 * functions get a fake client, whose recorded calls show whether a request was made.
 */
import { programFilesPath } from '@kelvo/app-config/constants';
import { files } from '@kelvo/platform/files';

import { type Client } from '../clients/createClient';
import { downloadVideoAudioFiles } from './programMedia';
import { pageQuery } from './query';
import {
  exportPDF,
  getQuestionnaire,
  getQuestionnaireBlocks,
  getQuestionnaireReport,
  getReportCSV,
  getSubmissionByQuestionnaireSlug,
} from './questionnaires';

test('encodes a search term for the URL, and omits parameters without a value and timestamps in the future', () => {
  // `encodeURIComponent` leaves brackets and the asterisk alone, so this needs the extra encoding
  // in `query.ts`. Its hex digits are lower case, hence `%2a`. The undefined `barcode` disappears
  // together with its name.
  expect(pageQuery({ limit: 20, offset: 0, search: 'a&b=(1) *', barcode: undefined })).toBe(
    '?limit=20&offset=0&search=a%26b%3D%281%29%20%2a',
  );
  expect(pageQuery({ limit: 100, offset: 200, timestamp: 0 })).toBe('?limit=100&offset=200');
  expect(pageQuery({ limit: 100, offset: 0, timestamp: 1_700_000_000 })).toBe('?limit=100&offset=0&timestamp=1700000000');
  // Computed from the current time, because a fixed date would one day be in the past and then be
  // kept.
  const nextYear = Math.floor(Date.now() / 1000) + 365 * 86_400; // stored while the phone's clock was wrong
  expect(pageQuery({ limit: 100, offset: 0, timestamp: nextYear })).toBe('?limit=100&offset=0');
});

test('keeps nothing of a failed download, and downloads the media of an article only once', async () => {
  // Each request takes the next status: 404 for the first try at the audio, then 200 for the
  // audio, the video and the repeated video.
  const status = [404, 200, 200, 200];
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('sound', { status: status.shift() }));
  const download = () =>
    downloadVideoAudioFiles([{ audio: 'https://media.example/a/breath.mp3' }, {}], 5, 'https://media.example/intro.mp4');

  await expect(download()).rejects.toThrow('404');
  await expect(files.exists(`${programFilesPath}5/breath.mp3`)).resolves.toBe(false);
  await download();
  await expect(files.read(`${programFilesPath}5/breath.mp3`, 'utf8')).resolves.toBe('sound');
  await download();
  // The audio is requested twice because the first try failed, and the third run finds it on disk.
  // The video is missing from the first run, which stopped at the 404, and is fetched in both
  // later runs.
  expect(fetch.mock.calls.map(([url]) => url)).toEqual([
    'https://media.example/a/breath.mp3',
    'https://media.example/a/breath.mp3',
    'https://media.example/intro.mp4',
    'https://media.example/intro.mp4',
  ]);
});

test('rejects a questionnaire slug that would change the URL', async () => {
  const client = { get: jest.fn(), post: jest.fn(), patch: jest.fn() } as unknown as Client;
  const refused = 'no name of a questionnaire';
  for (const slug of ['', '.', '..', 'a/../b', 'a\\b', 'a?b', 'a#b', 'a%2fb']) {
    await expect(getQuestionnaire(client, slug)).rejects.toThrow(refused);
    await expect(getQuestionnaireBlocks(client, slug)).rejects.toThrow(refused);
    await expect(getSubmissionByQuestionnaireSlug(client, slug)).rejects.toThrow(refused);
    await expect(getQuestionnaireReport(client, slug)).rejects.toThrow(refused);
    await expect(getReportCSV(client, slug)).rejects.toThrow(refused);
    // `exportPDF` throws at once instead of returning a rejected promise, so the call has to be
    // wrapped in a function.
    expect(() => exportPDF(slug)).toThrow(refused);
  }
  expect(client.get).not.toHaveBeenCalled();
});
