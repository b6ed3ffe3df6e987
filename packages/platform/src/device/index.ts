import { version } from '../../package.json';
import { buildSetting } from '../environment';

export { uniqueId } from './uniqueId';

/** Outside a browser, in tests, the device is a German one. */
const language = () => globalThis.navigator?.language || 'de-DE';

export function appVersion(): string {
  return version;
}

/** By which app stores and phones know the app. */
export const applicationId = (): string => 'eu.kelvo.app';

export function buildNumber(): string {
  return buildSetting('BUILD_NUMBER') ?? '1';
}

/** Of Android; no other system has one, and browsers don't tell it. */
export function apiLevel(): Promise<number | undefined> {
  return Promise.resolve(undefined);
}

/** Two letters; a browser set to a bare language stands in that language's largest country. */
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
