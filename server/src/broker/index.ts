import { createHash } from 'node:crypto';

import { type Context, Hono } from 'hono';

import { issueToken, readToken, revokeToken } from '../accounts';
import { type ServerContext } from '../context';
import { requestUrl } from '../http/requestUrl';
import { bodyOf, textIn } from '../http/body';
import { isAppOrigin } from '../http/origin';
import { page } from '../http/page';
import { insured } from './insured';
import { insurers } from './insurers';
import { consentPage, peoplePage, textsFor } from './pages';

/** Whether this is the app's sign-in page: users are sent back to no other. */
function isReturnAddress(c: Context, address: string): boolean {
  const url = URL.canParse(address) ? new URL(address) : undefined;
  return url !== undefined && isAppOrigin(c, url.origin) && url.pathname === '/auth/login' && url.search === '' && url.hash === '';
}

const withQuery = (address: string, query: Record<string, string>): string => `${address}?${new URLSearchParams(query).toString()}`;

/**
 * Simulates the identity broker and the insurers behind it: OpenID Connect with PKCE. The data that a later step needs are in the signed
 * tokens that the earlier steps issue.
 */
export function brokerRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const refused = (c: Context, error: string) => c.json({ error }, 400);

  app.get('/api/v1/idps', (c) => c.json(insurers));

  /** Responds with the URL of the chosen insurer's sign-in page. */
  app.get('/connect/auth', (c) => {
    const { response_type, client_id = '', state, redirect_uri = '', code_challenge, code_challenge_method, provider } = c.req.query();
    const isKnown = insurers.some(({ issuer }) => issuer === provider);
    if (response_type !== 'code' || code_challenge_method !== 'S256' || !code_challenge || !state || !provider || !isKnown) {
      return refused(c, 'invalid_request');
    }
    if (!isReturnAddress(c, redirect_uri)) {
      return refused(c, 'invalid_redirect_uri');
    }
    const claims = { client: client_id, state, returnTo: redirect_uri, challenge: code_challenge, insurer: provider };
    return c.json({
      url: withQuery(`${requestUrl(c).origin}/connect/insurer`, { request: issueToken(context, 'insurerRequest', claims) }),
    });
  });

  /** The insurer's own pages: on the first, the user chooses a person, and on the second they approve or refuse the request. */
  app.get('/connect/insurer', (c) => {
    const { request = '', number } = c.req.query();
    const claims = readToken(context, 'insurerRequest', request);
    const insurer = insurers.find(({ issuer }) => issuer === claims?.insurer);
    if (!claims || !insurer) {
      return c.html(page(c, textsFor(c).over), 400);
    }
    const person = insured.find((one) => one.number === number);
    if (!person) {
      return c.html(peoplePage(c, insurer, (one) => withQuery('', { request, number: one })));
    }
    const answer = (approved: string) => {
      const result = issueToken(context, 'insurerAnswer', { ...claims, insured: approved });
      return withQuery(claims.returnTo, { result });
    };
    return c.html(consentPage(c, insurer, person.name, { approve: answer(person.number), refuse: answer('') }));
  });

  /** Takes the URL to which the user returned. Responds with the URL that contains the code, or the error if the user refused. */
  app.post('/oidcf/exchange/mobile', async (c) => {
    const body = await bodyOf(c);
    const returned = textIn(body, 'redirectUrl');
    const result = URL.canParse(returned) ? (new URL(returned).searchParams.get('result') ?? '') : '';
    const claims = readToken(context, 'insurerAnswer', result);
    if (!claims || claims.client !== textIn(body, 'clientId')) {
      return refused(c, 'invalid_request');
    }
    const { state, returnTo } = claims;
    const answer: Record<string, string> = claims.insured
      ? { code: issueToken(context, 'insurerCode', claims) }
      : { error: 'access_denied' };
    return c.json({ redirectUrl: withQuery(returnTo, { ...answer, state }) });
  });

  /** Exchanges a code for an ID token. It works once, and only with the `code_verifier` that matches the challenge of the request. */
  app.post('/connect/token', async (c) => {
    const form = new URLSearchParams(await c.req.text());
    const code = form.get('code') ?? '';
    const claims = readToken(context, 'insurerCode', code);
    revokeToken(context, code);
    const proof = createHash('sha256')
      .update(form.get('code_verifier') ?? '')
      .digest('base64url');
    const isMeant = claims?.client === form.get('client_id') && claims.returnTo === form.get('redirect_uri');
    if (!claims || !isMeant || claims.challenge !== proof || form.get('grant_type') !== 'authorization_code') {
      return refused(c, 'invalid_grant');
    }
    return c.json({ token_type: 'Bearer', id_token: issueToken(context, 'identity', { insured: claims.insured, client: claims.client }) });
  });

  return app;
}
