import { Config, getConfig } from '@kelvo/app-config';
import { apiConfig, CUSTOM_BUILD_KEY } from '@kelvo/app-config/constants';
import { appVersion } from '@kelvo/platform/device';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** Not every browser lets scripts set "User-Agent". The server reads either header. */
const USER_AGENT = typeof document === 'undefined' ? 'User-Agent' : 'X-User-Agent';

export const userAgentHeader = (value: string) => ({ [USER_AGENT]: value });

export function commonHeaders(): Record<string, string> {
  const { 'User-Agent': userAgent, ...others } = apiConfig.commonHeaders;
  return { ...others, ...userAgentHeader(userAgent) };
}

/** Testers can simulate another build: the debug screen stores its number and asks for a restart. */
const customBuildNumber: Promise<string | null> =
  Config.appEnv === 'production' ? Promise.resolve(null) : plainStore.get(CUSTOM_BUILD_KEY).catch(() => null);

export async function customUserAgent(): Promise<Record<string, string>> {
  const build = await customBuildNumber;
  return build ? userAgentHeader(`${getConfig('userAgent', 'Kelvo')}/${appVersion()} android/${build}`) : {};
}
