import { crashReports } from '@kelvo/platform/crashReports';

import { SentryUtil } from '.';

const token = 'eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiJtaWEifQ.c2lnbmF0dXJl';

test('reports an error that occurs before the app is loaded', () => {
  SentryUtil.captureException(new Error('The database does not open'), { extra: { step: 'openLocalDatabase' } });
  expect(crashReports.list()).toMatchObject([{ error: { message: 'The database does not open' }, facts: { step: 'openLocalDatabase' } }]);
});

test('reports only method, path and status of a failed request, and none of its data', () => {
  SentryUtil.init();
  const failed = Object.assign(new Error(`Request with ${token} failed for mia@example.org`), {
    isAxiosError: true,
    config: {
      method: 'post',
      url: 'https://api.example/v4/auth/login/password/?code=123456',
      data: '{"password":"Geheim-1234"}',
      headers: { 'Access-Token': token },
    },
    response: { status: 400, data: { note: 'Bauchweh' } },
  });
  SentryUtil.captureException(failed, { extra: { step: 'login', pin: '123456', note: 'Bauchweh' } });

  const [report] = crashReports.list().slice(-1);
  expect(report?.facts).toEqual({ step: 'login', method: 'POST', path: '/v4/auth/login/password/', status: 400 });
  const everything = JSON.stringify([report?.facts, report?.error.message, report?.error.stack, { ...report?.error }]);
  for (const secret of ['eyJ', 'mia@', '123456', 'Geheim', 'Bauchweh']) {
    expect(everything).not.toContain(secret);
  }
});

test('removes the quoted input from the message of a parser', () => {
  try {
    JSON.parse('{"note": Bauchweh}');
  } catch (error) {
    SentryUtil.captureException(error);
  }
  const [report] = crashReports.list().slice(-1);
  expect(`${report?.error.message}${report?.error.stack}`).not.toContain('Bauchweh');
});
