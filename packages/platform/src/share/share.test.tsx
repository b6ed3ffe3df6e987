import { files, temporary } from '../files';
import { shareAndDelete } from '.';

const path = `${temporary}/report`;
const share = jest.fn<Promise<void>, [ShareData]>();

beforeEach(async () => {
  Object.assign(navigator, { canShare: () => true, share });
  await files.write(path, 'scores');
});

test.each([
  ['succeeds', () => Promise.resolve(), { shared: true }],
  ['is cancelled by the user', () => Promise.reject(new DOMException('', 'AbortError')), { shared: false }],
  ['is already in progress', () => Promise.reject(new DOMException('', 'InvalidStateError')), { shared: false }],
  ['fails', () => Promise.reject(new Error('no room')), 'no room'],
])('deletes the report when sharing %s', async (_, receive, outcome) => {
  share.mockImplementationOnce(receive);
  const sharing = shareAndDelete({ path, mimeType: 'text/csv', name: 'report.csv' }).catch((error: Error) => error.message);
  expect(await sharing).toEqual(outcome);
  expect(share.mock.lastCall?.[0].files?.[0]).toMatchObject({ name: 'report.csv', type: 'text/csv', size: 6 });
  expect(await files.list(temporary)).toEqual([]);
});

test('shares a long file as it was written', async () => {
  const archive = Uint8Array.from({ length: 4_000_001 }, (_, index) => (index * 7) % 251);
  await files.write(path, archive);
  share.mockResolvedValueOnce();
  await shareAndDelete({ path, mimeType: 'application/zip' });
  const reader = new FileReader();
  reader.readAsArrayBuffer(share.mock.lastCall?.[0].files?.[0] as File);
  await new Promise((resolve) => {
    reader.onload = resolve;
  });
  expect(Buffer.from(reader.result as ArrayBuffer).equals(archive)).toBe(true);
});

test('rejects when the browser has no room for the file, instead of saving nothing', async () => {
  jest.spyOn(Response.prototype, 'arrayBuffer').mockRejectedValueOnce(new DOMException('no room', 'NotReadableError'));
  await expect(shareAndDelete({ path, mimeType: 'text/csv' })).rejects.toHaveProperty('message', 'no room');
});

test('when the tap is too long ago for the share sheet, the file is saved', async () => {
  share.mockImplementationOnce(() => Promise.reject(new DOMException('', 'NotAllowedError')));
  URL.createObjectURL = () => 'blob:report';
  const click = jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => undefined);
  expect(await shareAndDelete({ path, mimeType: 'text/csv', name: 'report.csv' })).toEqual({ shared: true });
  expect(click.mock.contexts).toMatchObject([{ href: 'blob:report', download: 'report.csv' }]);
});
