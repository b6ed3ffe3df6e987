import { crashReports } from '@kelvo/platform/crashReports';

import { SentryUtil } from '.';
import { cleanControl, cleanPath, cleanScreen } from './clean';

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

test.each([
  ['https://api.example/api/v4/auth/health-id/N118203945/?code=1', '/api/v4/auth/health-id/…/', cleanPath],
  ['/api/v3/programmes/6/state/', '/api/v3/programmes/…/state/', cleanPath],
  ['v2/questionnaires/ibd-main/report/', 'v2/questionnaires/…/report/', cleanPath],
  ['/v2/questionnaires/ibd-main/report/csv/', '/…', cleanPath],
  ['/api/v3/programmes/course-groups', '/…', cleanPath],
  ['/api/v2/programmes/food-lists/12/config/', '/…', cleanPath],
  ['/api/v2/programmes/2/symptom-checker/', '/…', cleanPath],
  ['/api/disease-monitoring/due/', '/…', cleanPath],
  ['Questionnaire/Questions', 'Questionnaire/Questions', cleanScreen],
  ['DiseaseMonitoringQuestionnaire', 'Other', cleanScreen],
  ['FoodListGroups', 'Other', cleanScreen],
  ['checkbox_Fieber', 'checkbox', cleanControl],
  ['startButton', 'other', cleanControl],
  ['continueButton', 'other', cleanControl],
  ['choice_fever', 'other', cleanControl],
  ['course_group_4', 'other', cleanControl],
])('reports "%s" as "%s", which is the same for all diseases', (name, reported, clean) => {
  expect(clean(name)).toBe(reported);
});
