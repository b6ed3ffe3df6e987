import { setConfig } from '../store/configStore';
import { apiConfig, CARD_MAX_WIDTH, termsAndConditionsURL } from '.';

test('returns the address of the terms of use in the given language', () => {
  expect(termsAndConditionsURL('en-US', true)).toMatch(/\/en-GB\/webview\/terms-of-use\/$/);
  expect(termsAndConditionsURL('de-DE')).toMatch(/\/de\/terms-of-use\/$/);
  expect(termsAndConditionsURL()).toMatch(/\/en-GB\/terms-of-use\/$/);
});

test('builds the request headers from configuration that is set after the module has loaded', () => {
  setConfig('userAgent', 'Kelvo-EU');
  expect(apiConfig.commonHeaders['User-Agent']).toMatch(/^Kelvo-EU\/2\.1\.25 android\/\d+$/);
  expect(apiConfig.commonHeaders['Accept-Language']).toBe('de');
});

test('limits the width of cards to 323 points', () => {
  expect(CARD_MAX_WIDTH).toBe(323);
});
