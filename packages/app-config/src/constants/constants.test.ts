import { setConfig } from '../store/configStore';
import { apiConfig, CARD_MAX_WIDTH, termsAndConditionsURL } from '.';

test('the terms of use open in the language of the app', () => {
  expect(termsAndConditionsURL('en-US', true)).toMatch(/\/en-GB\/webview\/terms-of-use\/$/);
  expect(termsAndConditionsURL('de-DE')).toMatch(/\/de\/terms-of-use\/$/);
  expect(termsAndConditionsURL()).toMatch(/\/en-GB\/terms-of-use\/$/);
});

test('the headers know the configured app although the module loaded before', () => {
  setConfig('userAgent', 'Kelvo-EU');
  expect(apiConfig.commonHeaders['User-Agent']).toMatch(/^Kelvo-EU\/2\.1\.25 android\/\d+$/);
  expect(apiConfig.commonHeaders['Accept-Language']).toBe('de');
});

test('cards leave a margin and never grow wider than 323 points', () => {
  expect(CARD_MAX_WIDTH).toBe(323);
});
