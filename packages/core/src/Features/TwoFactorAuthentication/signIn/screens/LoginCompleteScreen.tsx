import { useEffect, useEffectEvent } from 'react';

import { clearDisableAutoLogin, getSavedProfile } from '../../../../Account';
import { type ServerMetadata } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { replaceRoot, ScreenNames, TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { useToast } from '../../../../UI/toasts';
import { getErrorResponse } from '../../failedRequest';
import { useAppDataInit } from '../../hooks/useAppDataInit';
import { useCheckpointNavigation } from '../../hooks/useCheckpointNavigation';
import { useLoadUserData } from '../../hooks/useLoadUserData';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { openHome } from '../../openHome';
import { hasUnnotedCode } from '../model/newRecoveryCode';

/** The last screen of every sign-in. Loads the user's data, then opens the app or continues an unfinished sign-up. */
export function LoginCompleteScreen() {
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { goBack, hasPassed, replace } = useStepNavigation();
  const { getOnboardingStep } = useCheckpointNavigation();
  const appData = useAppDataInit();

  const giveUp = () => {
    goBack();
    toast.error({ title: formatMessage({ id: 'login.unknownuser.header' }), message: formatMessage({ id: 'error.somethingWentWrong' }) });
  };
  const leave = async (account: ServerMetadata) => {
    const { onboardingDoneOnDate, groups } = account;
    await clearDisableAutoLogin();
    if (onboardingDoneOnDate && hasUnnotedCode() && !hasPassed(Names.RecoveryCodeLogin)) {
      replace(Names.RecoveryCodeLogin); // returns to this screen afterwards
    } else if (onboardingDoneOnDate) {
      appData.load(account);
      openHome(groups);
    } else {
      await getOnboardingStep().catch(giveUp);
    }
  };
  const fail = async (error: unknown) => {
    if (getErrorResponse(error).status !== 401) {
      giveUp();
      return;
    }
    const isKnown = Boolean(await getSavedProfile());
    replaceRoot(ScreenNames.TwoFactorAuthentication, isKnown ? { screen: Names.Login, initial: false } : undefined);
  };

  const userData = useLoadUserData({ onSuccess: (metadata) => void leave(metadata), onError: (error) => void fail(error) });
  const start = useEffectEvent(userData.load);
  useEffect(() => {
    start();
  }, []);
  return (
    <MainLayout isSafeArea showBackBtn={false}>
      <StatusOverlay loading />
    </MainLayout>
  );
}
