import { linkTarget } from './linkTarget';

test.each([
  ['kelvo://dashboard', { route: 'Dashboard' }],
  ['kelvo://program/week-3', { route: 'ProgramV2', params: { slug: 'week-3' } }],
  ['kelvo:///tracking?from=mail', { route: 'TrackingDeepLinkScreen' }],
  ['https://kelvo.example/questionnaire/abc/def', { route: 'Questionnaire', params: { slug: 'abc' } }],
  ['kelvo://questionnaire', undefined],
  ['kelvo://recipes', undefined],
  ['https://tracking/', undefined],
  ['kelvo://constructor', undefined],
  ['no link', undefined],
  [null, undefined],
])('%s opens %j', (link, target) => {
  expect(linkTarget(link)).toEqual(target);
});
