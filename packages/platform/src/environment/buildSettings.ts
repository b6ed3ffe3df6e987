/** Adds a missing slash at the end: callers append paths that don't begin with one. */
const withSlash = (address?: string) => address?.replace(/[^/]$/, '$&/');

/** The bundler replaces each `process.env…` with its value, but only where the full name is written out. */
const builtIn = () => ({
  appEnv: process.env.EXPO_PUBLIC_appEnv,
  APP_ENV: process.env.EXPO_PUBLIC_APP_ENV,
  API_BASE_URL: withSlash(process.env.EXPO_PUBLIC_API_BASE_URL),
  TREASURY_API_BASE_URL: process.env.EXPO_PUBLIC_TREASURY_API_BASE_URL,
  DOZAD_API_BASE_URL: process.env.EXPO_PUBLIC_DOZAD_API_BASE_URL,
  /** The production server, which every build uses to check the network connection. When missing, the app's own server is used. */
  PROBE_BASE_URL: withSlash(process.env.EXPO_PUBLIC_PROBE_BASE_URL),
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN,
  KABELWERK_URL: process.env.EXPO_PUBLIC_KABELWERK_URL,
  RODEZ_AUTH_DOMAIN: process.env.EXPO_PUBLIC_RODEZ_AUTH_DOMAIN,
  RODEZ_AUTH_CLIENT_ID: process.env.EXPO_PUBLIC_RODEZ_AUTH_CLIENT_ID,
  RODEZ_RELYING_PARTY_ID: process.env.EXPO_PUBLIC_RODEZ_RELYING_PARTY_ID,
  UPDATE_PROJECT_ID: process.env.EXPO_PUBLIC_UPDATE_PROJECT_ID,
  UPDATE_URL: process.env.EXPO_PUBLIC_UPDATE_URL,
  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL,
  HELP_CENTRE_URL: process.env.EXPO_PUBLIC_HELP_CENTRE_URL,
  APPLE_APP_ID: process.env.EXPO_PUBLIC_APPLE_APP_ID,
  /** The password for the debug options. */
  DEBUG_CODE: process.env.EXPO_PUBLIC_DEBUG_CODE,
  BUILD_NUMBER: process.env.EXPO_PUBLIC_BUILD_NUMBER,
  BUILD_TIMESTAMP: process.env.EXPO_PUBLIC_BUILD_TIMESTAMP,
});

export type BuildSetting = keyof ReturnType<typeof builtIn>;

/** The defaults for a build without configured addresses: the server that delivered the page. */
function ownServer(key: BuildSetting): string | undefined {
  const { origin, host } = globalThis.location ?? { origin: 'http://localhost', host: 'localhost' };
  switch (key) {
    case 'API_BASE_URL':
      return `${origin}/api/`;
    case 'DOZAD_API_BASE_URL':
      return `${origin}/analytics`;
    case 'KABELWERK_URL':
      return host;
    case 'RODEZ_AUTH_DOMAIN': // includes the scheme, because a local server has no HTTPS
    case 'WEBSITE_URL':
    case 'HELP_CENTRE_URL':
      return origin;
    default:
      return undefined;
  }
}

/** A setting that was chosen when the app was built. An empty setting counts as missing. */
export function buildSetting(key: BuildSetting): string | undefined {
  return builtIn()[key] || ownServer(key);
}
