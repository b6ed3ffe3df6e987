import { crashReports } from '@kelvo/platform/crashReports';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';

import { SentryUtil } from '.';
import { cleanError, cleanPath, cleanText } from './clean';

test('reports and traces name no answer, no insurance number and no disease', async () => {
  const sent: string[] = [];
  const fetchWithoutTrace = async (address: unknown, request?: { body?: unknown }) => {
    if (typeof address === 'string' && address.startsWith('https://reports.example')) {
      sent.push(request?.body as string);
    }
    return { status: 200, headers: new Headers(), text: async () => '' } as Response;
  };
  globalThis.fetch = fetchWithoutTrace as typeof fetch;
  performance.getEntriesByType = () => []; // missing in jsdom
  const settings = { environment: 'test', debug: false, tracesSampleRate: 1, tracePropagationTargets: [] };
  crashReports.start({ ...settings, dsn: 'https://key@reports.example/1', cleanError, cleanText, cleanPath });
  await waitFor(() => expect(fetch).not.toBe(fetchWithoutTrace), { timeout: 60_000 }); // the reporter's client is loaded on demand

  const Page = SentryUtil.withTouchEventBoundary(() => <Text testID="checkbox_Fieber">Fieber</Text>);
  render(<Page />);
  crashReports.screenChanged('Profile');
  const touch = { changedTouches: [{ identifier: 1, force: 1 }] };
  fireEvent.touchStart(screen.getByTestId('checkbox_Fieber'), touch);
  fireEvent.touchEnd(screen.getByTestId('checkbox_Fieber'), touch);
  const url = 'https://api.example/v4/auth/health-id/N118203945/';
  await fetch(url);
  await fetch('https://api.example/v2/questionnaires/ibd-main/report/');
  await fetch('https://api.example/disease-monitoring/due/');
  SentryUtil.captureException(Object.assign(new Error('Network Error'), { isAxiosError: true, config: { url } }));
  crashReports.screenChanged('Dashboard'); // ends the trace of the previous screen
  await waitFor(() => expect(sent.join()).toContain('/v2/questionnaires/…/report/'), { timeout: 10_000 });
  expect(sent.join()).toContain('"message":"checkbox"');
  expect(sent.join()).toContain('"path":"/v4/auth/health-id/…/"');
  expect(sent.join()).not.toMatch(/Fieber|N118203945|ibd|disease/);
});
