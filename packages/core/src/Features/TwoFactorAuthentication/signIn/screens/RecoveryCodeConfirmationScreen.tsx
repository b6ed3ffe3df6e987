/*
 * Puts an explanation in front of the request for a new recovery code. Continuing runs
 * createRecoveryCode; the overlay then follows that request through its loading, success and error
 * flags, and its error action runs the same function again. Once the overlay reports success, the
 * received code is handed to onNext. Cancelling and asking for more information go straight to the
 * navigation hook and request nothing.
 */
import { useFormatMessage } from '../../../../Language';
import { MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { useRecoveryCodeConfirmationNavigation } from '../../stepNavigation';
import { LoginInfo } from '../components/LoginInfo';
import { useRecoveryCodeConfirmation } from '../hooks/useRecoveryCodeConfirmation';

/** Asks for confirmation before a new recovery code replaces the old one. */
export function RecoveryCodeConfirmationScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, onCancel, onMore } = useRecoveryCodeConfirmationNavigation();
  const { createRecoveryCode, recoveryCode, isLoading, isSuccess, isError } = useRecoveryCodeConfirmation();
  return (
    <MainLayout isSafeArea showBackBtn>
      <StatusOverlay
        loading={isLoading}
        success={isSuccess}
        onSuccess={() => {
          // Without a code there is nothing to show on the next screen, so an empty or undefined
          // recoveryCode leaves the user here.
          if (recoveryCode) {
            onNext(recoveryCode);
          }
        }}
        error={isError}
        onErrorCallToAction={createRecoveryCode}
      />
      <LoginInfo
        title={formatMessage({ id: 'settings.2FA.recoverycodeconfirmation.title' })}
        subtitle={formatMessage({ id: 'onboarding.2FA.recoverycode.header.text' })}
        infoTitle={formatMessage({ id: 'settings.2FA.recoverycodeconfirmation.Infobox' })}
        moreInfoText={formatMessage({ id: 'settings.2FA.recoverycodeconfirmation.FAQlink' })}
        onMoreBtnPress={onMore}
        continueBtnTitle={formatMessage({ id: 'settings.2FA.recoverycodeconfirmation.greenbutton' })}
        onContinueBtnPress={createRecoveryCode}
        cancelBtnTitle={formatMessage({ id: 'settings.2FA.recoverycodeconfirmation.cancelbutton' })}
        onCancelBtnPress={onCancel}
      />
    </MainLayout>
  );
}
