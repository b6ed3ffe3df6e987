/*
 * Gathers token retrieval and the user's metadata behind one class; the metadata members unwrap
 * the response, so callers get its body directly.
 */
import { getAccessTokens, type TokenPair } from '../clients/renewal';
import { getUserMetadata, patchMetadata, type ServerMetadata } from './account';

export class AuthApi {
  static getAccessTokens = (): Promise<TokenPair> => getAccessTokens();
  static getMetadata = async (): Promise<ServerMetadata> => (await getUserMetadata()).data;
  static patchMetadata = async (fields: Record<string, unknown>): Promise<ServerMetadata> => (await patchMetadata(fields)).data;
}
