import { version } from '../../package.json';
import { buildSetting } from '../environment';

export { uniqueId } from './uniqueId';

/** Outside a browser, as in tests, the language is German. */
const language = () => globalThis.navigator?.language || 'de-DE';

export function appVersion(): string {
  return version;
}

/** The id under which app stores and phones know the app. */
export const applicationId = (): string => 'eu.kelvo.app';

export function buildNumber(): string {
  return buildSetting('BUILD_NUMBER') ?? '1';
}

/** Android's API level. Always `undefined`, because browsers don't reveal it. */
export function apiLevel(): Promise<number | undefined> {
  return Promise.resolve(undefined);
}

/** The two-letter country code. If the browser's language names no country, the most likely one for that language: "DE" for "de". */
export function country(): string {
  return new Intl.Locale(language()).maximize().region ?? 'DE';
}

export function locale(): string {
  return `${new Intl.Locale(language()).language}-${country()}`;
}

export function timeZone(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone;
}

export function uses24HourClock(): boolean {
  const { hourCycle } = new Intl.DateTimeFormat(language(), { hour: 'numeric' }).resolvedOptions();
  return hourCycle === 'h23' || hourCycle === 'h24';
}

const withoutMetres = ['US', 'LR', 'MM'];

export const usesMetricSystem = (): boolean => !withoutMetres.includes(country());
