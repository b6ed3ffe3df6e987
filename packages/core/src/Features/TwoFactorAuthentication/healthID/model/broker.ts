import { getConfig } from '@kelvo/app-config';
import { uuid4 } from '@kelvo/platform/cryptography';

import { ask } from './ask';
import { config } from './config';
import { PKCE, type TokenReply } from './PKCE';

const { authorizationEndpoint, tokenEndpoint, exchangeEndpoint } = config.serviceConfiguration;

const pkce = new PKCE({
  client_id: config.clientId,
  redirect_uri: config.redirectUrl,
  authorization_endpoint: authorizationEndpoint,
  token_endpoint: tokenEndpoint,
  requested_scopes: config.scopes,
});

/** An insurer, as the broker lists it. */
export interface IdentityProvider {
  organizationName: string;
  issuer: string;
}

export async function getProviders(): Promise<readonly IdentityProvider[]> {
  const { relayingPartyId } = getConfig('rodez', { relayingPartyId: '' });
  const answer = await ask(`${config.issuer}/api/v1/idps?relayingPartyId=${encodeURIComponent(relayingPartyId)}&includeUnverified=true`);
  if (!answer.ok) {
    throw new Error(`The insurers were answered with ${answer.status}`);
  }
  const list: unknown = await answer.json();
  return Array.isArray(list) ? (list as IdentityProvider[]) : [];
}

/** The address of the insurer's sign-in page, or `null` if the broker has none. */
export async function executeAuthRequest(providerId: string): Promise<string | null> {
  pkce.reset();
  const answer = await ask(`${pkce.authorizeUrl({ provider: providerId, state: uuid4() })}&response_format=json`);
  const { url } = (await answer.json()) as { url?: string };
  return answer.status === 200 && url ? url : null;
}

/** Exchanges the link with which the user has returned for tokens. */
export async function executeCodeExchange(returnLink: string): Promise<TokenReply | null> {
  const answer = await ask(exchangeEndpoint, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ redirectUrl: returnLink, clientId: config.clientId }),
  });
  const { redirectUrl } = answer.status === 200 ? ((await answer.json()) as { redirectUrl?: string }) : {};
  return redirectUrl ? pkce.exchangeForAccessToken(redirectUrl) : null;
}
