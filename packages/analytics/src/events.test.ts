import { network } from '@kelvo/platform/network';

import { fireEvent, flushEvents, getAnalyticsLogs, initAnalytics, setTrackingEnabled, updateAnalyticsContext } from '.';

const sent: { name: string; user?: string; params: object }[][] = [];
let isServerUp = true;
const settle = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  sent.length = 0;
  isServerUp = true;
  initAnalytics({ headers: { 'User-Agent': 'Kelvo-EU' }, baseURL: 'http://localhost/analytics' });
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
    if (!isServerUp) {
      return Promise.reject(new TypeError('Failed to fetch'));
    }
    sent.push((JSON.parse(options?.body as string) as { list: (typeof sent)[number] }).list);
    return Promise.resolve(new Response(null, { status: 204 }));
  });
});

const connect = (isConnected: boolean) => jest.spyOn(network, 'lastKnown').mockReturnValue({ isConnected });

test('queues events while offline, sends them in batches of ten later, and keeps a batch that failed', async () => {
  connect(false);
  for (let i = 0; i < 25; i += 1) {
    await fireEvent({ name: `event_${i}` });
  }
  isServerUp = false;
  await flushEvents();
  isServerUp = true;
  await flushEvents();
  await settle();
  expect(sent.map((batch) => batch.length)).toEqual([10, 10, 5]);
  expect(new Set(sent.flat().map(({ name }) => name)).size).toBe(25);
});

test('sends a "once" event only once, names the user only with consent, and prefers the context to parameters', async () => {
  connect(true);
  updateAnalyticsContext({ user: 'u-1', groups: 'ibs_study' });
  await fireEvent({ name: 'app_open', once: true, params: { groups: 'mine', from: 'icon' } });
  await fireEvent({ name: 'app_open', once: true });
  setTrackingEnabled(true);
  await fireEvent({ name: 'open_chat' });
  await settle();
  expect(sent.flat()).toMatchObject([
    { name: 'app_open', user: 'anonymous', params: { groups: 'ibs_study', from: 'icon' } },
    { name: 'open_chat', user: 'u-1' },
  ]);
  expect(JSON.parse(getAnalyticsLogs())).toHaveLength(27);
});
