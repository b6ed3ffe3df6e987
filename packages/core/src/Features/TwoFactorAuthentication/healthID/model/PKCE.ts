import { randomBytes, sha256, toBase64Url, utf8Bytes } from '@kelvo/platform/cryptography';

import { ask } from './ask';

interface PKCEConfig {
  client_id: string;
  redirect_uri: string;
  authorization_endpoint: string;
  token_endpoint: string;
  requested_scopes: string;
}

interface AuthResponse {
  error: string | null;
  query: string | null;
  state: string | null;
  code: string | null;
}

/** Only the ID token is needed. It is missing when the code was invalid. */
export interface TokenReply {
  id_token?: string;
}

const VERIFIER = 'pkce_code_verifier';
const STATE = 'pkce_state';

/** The secrets of the latest request, kept only in memory: a redirect from an earlier request or an earlier app start is rejected. */
const store = new Map<string, string>();

/** The client side of OpenID Connect with PKCE: a code is useless to an attacker who has intercepted it. */
export class PKCE {
  constructor(private readonly config: PKCEConfig) {}

  /** Invalidates the previous request. */
  reset(): void {
    store.clear();
  }

  pkceVerifier(): string {
    return toBase64Url(randomBytes(64));
  }

  randomStringFromStorage(key: string): string {
    const known = store.get(key) ?? this.pkceVerifier();
    store.set(key, known);
    return known;
  }

  getCodeVerifier(): string {
    return this.randomStringFromStorage(VERIFIER);
  }

  getState(given?: string | null): string {
    if (given) {
      store.set(STATE, given);
    }
    return this.randomStringFromStorage(STATE);
  }

  pkceChallengeFromVerifier(): string {
    return toBase64Url(sha256(utf8Bytes(this.getCodeVerifier())));
  }

  authorizeUrl(extra: Record<string, string> = {}): string {
    const code_challenge = this.pkceChallengeFromVerifier();
    const query = new URLSearchParams({
      response_type: 'code',
      client_id: this.config.client_id,
      state: this.getState(extra.state),
      scope: this.config.requested_scopes,
      redirect_uri: this.config.redirect_uri,
      code_challenge,
      code_challenge_method: 'S256',
      response_mode: 'query',
      ...extra,
    });
    return `${this.config.authorization_endpoint}?${query.toString()}`;
  }

  /** Rejects with `{ error }` when the response contains an error or belongs to another request. */
  async parseAuthResponseUrl(url: string): Promise<AuthResponse> {
    const query = new URL(url).searchParams;
    return this.validateAuthResponse({
      error: query.get('error'),
      query: query.get('query'),
      state: query.get('state'),
      code: query.get('code'),
    });
  }

  async validateAuthResponse(response: AuthResponse): Promise<AuthResponse> {
    const error = response.error ?? (response.state === this.getState() ? null : 'Invalid State');
    return error ? Promise.reject({ error }) : response;
  }

  async exchangeForAccessToken(url: string, extra: Record<string, string> = {}): Promise<TokenReply> {
    const { code } = await this.parseAuthResponseUrl(url);
    const answer = await ask(this.config.token_endpoint, {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
      body: new URLSearchParams({
        grant_type: 'authorization_code',
        code: code ?? '',
        client_id: this.config.client_id,
        redirect_uri: this.config.redirect_uri,
        code_verifier: this.getCodeVerifier(),
        ...extra,
      }),
    });
    return (await answer.json()) as TokenReply;
  }
}
