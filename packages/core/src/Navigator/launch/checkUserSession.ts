import { SentryUtil } from '@kelvo/app-config/crash-reporter';

import { getOldSavedProfile, getSavedProfile, shouldKeepUserLoggedIn } from '../../Account';
import {
  AuthApi,
  getAccessToken,
  getAuthType,
  getDeletionToken,
  getRefreshToken,
  isSessionRefused,
  loadTokens,
  setAccessToken,
  setRefreshToken,
} from '../../Api';
import { ServerUnreachableError, UserSessionStatus } from './sessionStatus';

async function refreshSession(): Promise<boolean> {
  const { token, refreshToken } = await AuthApi.getAccessTokens();
  await Promise.all([setAccessToken(token), setRefreshToken(refreshToken)]);
  return Boolean(token);
}

/** One renewal tells whether the session is good, and who has it. Only the server's refusal ends it; one that can't be reached says nothing about the user. */
async function checkSession(): Promise<{ isGood: boolean; isOnboarded: boolean }> {
  try {
    const isGood = await refreshSession();
    return { isGood, isOnboarded: !isGood || Boolean((await AuthApi.getMetadata()).onboardingDoneOnDate) };
  } catch (cause) {
    if (!isSessionRefused(cause)) {
      throw new ServerUnreachableError('The session could not be checked', { cause });
    }
    return { isGood: false, isOnboarded: true };
  }
}

async function signedOutStatus(): Promise<UserSessionStatus> {
  const [profile, previousEmail] = await Promise.all([getSavedProfile(), getOldSavedProfile()]);
  if (profile || getAuthType() === 'gesundheits-id') {
    return UserSessionStatus.LOGGED_OUT;
  }
  return previousEmail ? UserSessionStatus.LOGGED_OUT_NO_DEVICE_KEY : UserSessionStatus.NO_DATA;
}

export async function checkUserSession(): Promise<UserSessionStatus> {
  try {
    await loadTokens();
    if (getDeletionToken()) {
      return UserSessionStatus.DELETING;
    }
    if (!getAccessToken() || !getRefreshToken()) {
      return await signedOutStatus();
    }
    const { isGood, isOnboarded } = await checkSession();
    if (!isOnboarded) {
      return UserSessionStatus.NOT_ONBOARDED;
    }
    return isGood && (await shouldKeepUserLoggedIn()) ? UserSessionStatus.LOGGED_IN : UserSessionStatus.LOGGED_OUT;
  } catch (error) {
    if (error instanceof ServerUnreachableError) {
      throw error;
    }
    SentryUtil.captureException(error, { extra: { step: 'checkUserSession' } });
    return UserSessionStatus.NO_DATA;
  }
}
