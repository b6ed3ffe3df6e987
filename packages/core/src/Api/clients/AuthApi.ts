/*
 * Wraps the token and metadata calls as static methods that resolve to the response body alone.
 * The new tokens are returned, not stored.
 */
import { api } from './api';
import { getAccessTokens, type TokenPair } from './renewal';

export class AuthApi {
  static getAccessTokens = (): Promise<TokenPair> => getAccessTokens();

  static async getMetadata<T = Record<string, unknown>>(): Promise<T> {
    return (await api.get<T>('/v4/auth/metadata/')).data;
  }

  static async patchMetadata<T = Record<string, unknown>>(fields: Record<string, unknown>): Promise<T> {
    return (await api.patch<T>('/v4/auth/metadata/', fields)).data;
  }
}
