import { persistStoreKey, PREV_EMAIL, PREV_NICKNAME, PROGRAM_TYPE } from '@kelvo/app-config/constants';
import { PersistedStoreUtil } from '@kelvo/storage';

import { clearSession, connectedApp, setAuthType, setPreferedProvider } from '../Api';
import { userGroupFlags } from './model/userGroupFlags';

/** What the sign-in screens know of the last user while nobody is signed in. */
export interface SavedProfile {
  email?: string | null;
  nickname?: string | null;
  /** Decides which sign-in methods are offered. */
  programType?: string;
}

export const persistSavedProfile = ({ email, nickname, programType }: SavedProfile): Promise<void> =>
  PersistedStoreUtil.setSecureItem(persistStoreKey.userProfile, JSON.stringify({ email, nickname, programType }));

export async function getSavedProfile(): Promise<SavedProfile | null | undefined> {
  const stored = await PersistedStoreUtil.getSecureItem(persistStoreKey.userProfile);
  if (!stored) {
    return undefined;
  }
  try {
    return JSON.parse(stored) as SavedProfile;
  } catch {
    return null;
  }
}

/** Call this when a different user has signed in. */
export async function forgetSavedProfile(): Promise<void> {
  const keys = [persistStoreKey.userProfile, persistStoreKey.userGroups, PREV_EMAIL, PREV_NICKNAME, PROGRAM_TYPE];
  await Promise.all([...keys.map(PersistedStoreUtil.removeSecureItem), setAuthType(null), setPreferedProvider(null)]);
}

/** The e-mail address of the user who was last signed in on this device, `null` if there was none. */
export const getOldSavedProfile = (): Promise<string | null> => PersistedStoreUtil.getSecureItem(PREV_EMAIL);

/** Without `names` the stored list stays as it is: an update of the user's record may come without the groups. */
export async function persistUserGroups(names?: readonly string[] | null): Promise<void> {
  if (names) {
    await PersistedStoreUtil.setSecureItem(persistStoreKey.userGroups, JSON.stringify(names));
  }
}

export async function getUserGroups(): Promise<readonly string[] | undefined> {
  const stored = await PersistedStoreUtil.getSecureItem(persistStoreKey.userGroups);
  return stored ? (JSON.parse(stored) as string[]) : undefined;
}

export const setDisableAutoLogin = (): Promise<void> => PersistedStoreUtil.setSecureItem(persistStoreKey.disableAutoLogin, 'true');
export const getDisableAutoLogin = (): Promise<string | null> => PersistedStoreUtil.getSecureItem(persistStoreKey.disableAutoLogin);
export const clearDisableAutoLogin = (): Promise<void> => PersistedStoreUtil.removeSecureItem(persistStoreKey.disableAutoLogin);

/** Study members stay signed in between starts; everybody else signs in each time. */
export async function shouldKeepUserLoggedIn(): Promise<boolean> {
  const { isRCTUser, userInStudyGroup } = userGroupFlags(await getUserGroups());
  return isRCTUser || userInStudyGroup;
}

/** The local part of a sign-out: clears the session, but remembers the user for the sign-in screens. */
export async function resetAppState(email?: string | null, nickname?: string | null): Promise<void> {
  const programType = connectedApp()?.getState().accountInfo.programType;
  const kept = { [PROGRAM_TYPE]: programType, [PREV_EMAIL]: email, [PREV_NICKNAME]: nickname };
  const writes = Object.entries(kept)
    .filter(([, value]) => value)
    .map(([key, value]) => PersistedStoreUtil.setSecureItem(key, value));
  await clearSession().catch(() => undefined);
  await Promise.all(writes); // must be finished before the app restarts
}
