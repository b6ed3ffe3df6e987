import { SentryUtil } from '@kelvo/app-config/crash-reporter';

import { getOldSavedProfile, getSavedProfile, shouldKeepUserLoggedIn } from '../../Account';
import {
  AuthApi,
  getAccessToken,
  getAuthType,
  getDeletionToken,
  getRefreshToken,
  getRegisterToken,
  isSessionRefused,
  loadTokens,
  type ServerMetadata,
  setAccessToken,
  setRefreshToken,
} from '../../Api';
import { ServerUnreachableError, UserSessionStatus } from './sessionStatus';

async function refreshSession(): Promise<boolean> {
  const { token, refreshToken } = await AuthApi.getAccessTokens();
  await Promise.all([setAccessToken(token), setRefreshToken(refreshToken)]);
  return Boolean(token);
}

/** The account of a good session. Only the server's refusal ends one; a server that can't be reached says nothing about the user. */
async function accountOfSession(): Promise<ServerMetadata | undefined> {
  try {
    return (await refreshSession()) ? await AuthApi.getMetadata() : undefined;
  } catch (cause) {
    if (!isSessionRefused(cause)) {
      throw new ServerUnreachableError('The session could not be checked', { cause });
    }
    return undefined;
  }
}

async function signedOutStatus(): Promise<UserSessionStatus> {
  const [profile, previousEmail] = await Promise.all([getSavedProfile(), getOldSavedProfile()]);
  if (profile || getAuthType() === 'gesundheits-id') {
    return UserSessionStatus.LOGGED_OUT;
  }
  return previousEmail ? UserSessionStatus.LOGGED_OUT_NO_DEVICE_KEY : UserSessionStatus.NO_DATA;
}

/** Who is starting the app, and his account if the server was asked for it. */
export async function checkUserSession(): Promise<{ status: UserSessionStatus; account?: ServerMetadata }> {
  try {
    await loadTokens();
    if (getDeletionToken()) {
      return { status: UserSessionStatus.DELETING };
    }
    if (!getAccessToken() || !getRefreshToken()) {
      // A sign-up waits for the code from the mail, also on a phone that knows somebody else.
      return { status: getRegisterToken() ? UserSessionStatus.NOT_ONBOARDED : await signedOutStatus() };
    }
    const account = await accountOfSession();
    if (account && !account.onboardingDoneOnDate) {
      return { status: UserSessionStatus.NOT_ONBOARDED, account };
    }
    const isSignedIn = account && (await shouldKeepUserLoggedIn());
    return { status: isSignedIn ? UserSessionStatus.LOGGED_IN : UserSessionStatus.LOGGED_OUT, account };
  } catch (error) {
    if (error instanceof ServerUnreachableError) {
      throw error;
    }
    SentryUtil.captureException(error, { extra: { step: 'checkUserSession' } });
    return { status: UserSessionStatus.NO_DATA };
  }
}
