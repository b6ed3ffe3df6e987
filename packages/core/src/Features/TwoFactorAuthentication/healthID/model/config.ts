import { buildSetting } from '@kelvo/platform/environment';

const domain = buildSetting('RODEZ_AUTH_DOMAIN') ?? '';
const issuer = domain.includes('://') ? domain : `https://${domain}`;

/** The identity broker, which knows all insurers. */
export const config = {
  clientId: buildSetting('RODEZ_AUTH_CLIENT_ID') ?? '',
  /** The page of the app to which the insurer redirects the user. It passes its address on to the window where the app is waiting. */
  redirectUrl: `${globalThis.location?.origin}/auth/login`,
  scopes: 'openid urn:telematik:versicherter',
  issuer,
  serviceConfiguration: {
    authorizationEndpoint: `${issuer}/connect/auth`,
    tokenEndpoint: `${issuer}/connect/token`,
    exchangeEndpoint: `${issuer}/oidcf/exchange/mobile`,
  },
};
