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

/** With a stored session only the server's refusal counts; an unreachable one says nothing about the user. */
async function ask(question: () => Promise<boolean>, hasSession: boolean): Promise<boolean> {
  try {
    return await question();
  } catch (cause) {
    if (hasSession && !isSessionRefused(cause)) {
      throw new ServerUnreachableError('The session could not be checked', { cause });
    }
    return false;
  }
}

async function isUnfinishedSignUp(): Promise<boolean> {
  return (await refreshSession()) && !(await AuthApi.getMetadata()).onboardingDoneOnDate;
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
    const hasSession = Boolean(getAccessToken() && getRefreshToken());
    const isKept = await shouldKeepUserLoggedIn();
    const isNotOnboarded = await ask(isUnfinishedSignUp, hasSession);
    if (!hasSession) {
      return await signedOutStatus();
    }
    if (isNotOnboarded) {
      return UserSessionStatus.NOT_ONBOARDED;
    }
    return isKept && (await ask(refreshSession, hasSession)) ? UserSessionStatus.LOGGED_IN : UserSessionStatus.LOGGED_OUT;
  } catch (error) {
    if (error instanceof ServerUnreachableError) {
      throw error;
    }
    SentryUtil.captureException(error, { extra: { step: 'checkUserSession' } });
    return UserSessionStatus.NO_DATA;
  }
}
