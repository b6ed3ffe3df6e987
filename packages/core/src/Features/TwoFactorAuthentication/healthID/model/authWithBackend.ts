import { clearDisableAutoLogin, openJournalOf } from '../../../../Account';
import { getUserMetadata, type ServerMetadata, submitHealthID } from '../../../../Api';
import { deviceKeys } from '../../signIn/model/deviceKeys';
import { storeLinkedSession } from '../../signIn/model/storeLinkedSession';

/** What the user needs the health ID for. "token" only fetches an ID token and sends nothing to our server. */
export type HealthIDPurpose = 'login' | 'register' | 'link' | 'token';

export interface Provider {
  id: string;
  /** Omitted when the insurer of the last sign-in is used again. */
  organizationName?: string;
}

export interface HealthIDSession {
  accessToken?: string;
  refreshToken?: string;
  device?: number;
  metaData?: ServerMetadata;
}

/** Sends the ID token to our server. If that signs the user in, this device is linked to their account. */
export async function authWithBackend(purpose: HealthIDPurpose, token: string, provider: Provider): Promise<HealthIDSession> {
  if (purpose === 'token') {
    return {};
  }
  if (purpose === 'link') {
    // A new user's journal may not be open yet. Opening it resets the saved sign-in method, so it must come before the new one is saved.
    await openJournalOf((await getUserMetadata()).data);
  }
  const key = await deviceKeys.getPublicDeviceKey();
  const answer = await submitHealthID(purpose, { token, organization_name: provider.organizationName, key });
  void clearDisableAutoLogin();
  const { accessToken, device } = answer.data;
  if (purpose === 'link' && !accessToken) {
    return {}; // the current session continues
  }
  const tokens = await storeLinkedSession(answer, { key, device, hasNewCode: false });
  const { data: metaData } = await getUserMetadata();
  await openJournalOf(metaData);
  return { ...tokens, device, metaData };
}
