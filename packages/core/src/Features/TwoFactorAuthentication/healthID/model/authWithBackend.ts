import { clearDisableAutoLogin, openJournalOf } from '../../../../Account';
import { getUserMetadata, type ServerMetadata, submitHealthID } from '../../../../Api';
import { deviceKeys } from '../../signIn/model/deviceKeys';
import { storeLinkedSession } from '../../signIn/model/storeLinkedSession';

/** What the user wants with his health ID. "token" only asks who he is. */
export type HealthIDPurpose = 'login' | 'register' | 'link' | 'token';

export interface Provider {
  id: string;
  /** Missing for the one that the user took last time. */
  organizationName?: string;
}

export interface HealthIDSession {
  accessToken?: string;
  refreshToken?: string;
  device?: number;
  metaData?: ServerMetadata;
}

/** Shows our server what the broker says. Where that signs the user in, this device is linked to his account from now on. */
export async function authWithBackend(purpose: HealthIDPurpose, token: string, provider: Provider): Promise<HealthIDSession> {
  if (purpose === 'token') {
    return {};
  }
  if (purpose === 'link') {
    // A new user may not have his journal yet. Whatever way in is noted before that is forgotten with the former user.
    await openJournalOf((await getUserMetadata()).data);
  }
  const key = await deviceKeys.getPublicDeviceKey();
  const answer = await submitHealthID(purpose, { token, organization_name: provider.organizationName, key });
  void clearDisableAutoLogin();
  const { accessToken, device } = answer.data;
  if (purpose === 'link' && !accessToken) {
    return {}; // the session that the user has goes on
  }
  const tokens = await storeLinkedSession(answer, { key, device, hasNewCode: false });
  const { data: metaData } = await getUserMetadata();
  await openJournalOf(metaData);
  return { ...tokens, device, metaData };
}
