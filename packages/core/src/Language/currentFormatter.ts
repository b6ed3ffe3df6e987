import { german, loadEnglish } from './catalogs';
import { createFormatter, type FormatMessage } from './formatter';
import { getDeviceLocale } from './languageRule';

/** For texts that are made outside of any screen, such as those of notifications. */
export async function currentFormatter(): Promise<FormatMessage> {
  const locale = getDeviceLocale();
  return createFormatter(locale, locale === 'en' ? await loadEnglish() : german).formatMessage;
}
