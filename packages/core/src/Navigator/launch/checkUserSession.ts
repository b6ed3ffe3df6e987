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
  renewSession,
  type ServerMetadata,
} from '../../Api';
import { ServerUnreachableError, UserSessionStatus } from './sessionStatus';

/** The account of a valid session, `undefined` if the server refuses it. Rejects on other failures: they mustn't sign the user out. */
async function accountOfSession(): Promise<ServerMetadata | undefined> {
  try {
    // Other requests may need a new token at the same moment. Two separate renewals would end the session.
    return (await renewSession().newToken) ? await AuthApi.getMetadata() : undefined;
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

/** Finds out who is starting the app. `account` is omitted when the server was not asked for it or refused the session. */
export async function checkUserSession(): Promise<{ status: UserSessionStatus; account?: ServerMetadata }> {
  try {
    await loadTokens();
    if (getDeletionToken()) {
      return { status: UserSessionStatus.DELETING };
    }
    if (!getAccessToken() || !getRefreshToken()) {
      // A register token belongs to a sign-up that waits for the code from the e-mail. It takes precedence over the saved profile, which
      // may be another user's.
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
