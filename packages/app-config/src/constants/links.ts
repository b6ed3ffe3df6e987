import { buildSetting } from '@kelvo/platform/environment';

const website = buildSetting('WEBSITE_URL');
const helpCentre = buildSetting('HELP_CENTRE_URL');

export const APPLE_APP_ID = buildSetting('APPLE_APP_ID') ?? '';
export const BUILD_TIMESTAMP = buildSetting('BUILD_TIMESTAMP');

export const GERMAN_FAQ_URL = `${helpCentre}/help/de-de`;
export const ENGLISH_FAQ_URL = `${helpCentre}/help/en-us`;
/** The help page that explains the message about leaving the medical app. */
export const GERMAN_HEALTH_APP_FAQ = `${helpCentre}/help/de-de/leaving-the-medical-app`;
export const CONTENT_SOURCES_URL_DE = `${website}/de/content-sources/`;
export const CONTENT_SOURCES_URL_EN = `${website}/en/content-sources/`;

/** In English, replaces the address of a German help page by that of its English version. Other addresses stay unchanged. */
export const helpURL = (url: string, locale: string) => (locale === 'en' ? url.replace(GERMAN_FAQ_URL, ENGLISH_FAQ_URL) : url);

/** The help page about what users need from their health insurer. */
export const insurerHelpURL = (topic: 'health-id' | 'epa', locale: 'de' | 'en') => `${website}/help/${topic}-${locale}`;

export function termsAndConditionsURL(locale?: string, isWebView?: boolean): string {
  const language = !locale || locale.startsWith('en') ? 'en-GB' : locale.slice(0, 2);
  return `${website}/${language}${isWebView ? '/webview' : ''}/terms-of-use/`;
}
