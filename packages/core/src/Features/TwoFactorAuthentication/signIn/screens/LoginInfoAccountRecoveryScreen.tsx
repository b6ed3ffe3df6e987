import { useFormatMessage } from '../../../../Language';
import { MainLayout } from '../../../../UI/layouts';
import { useLoginInfoAccountRecoveryNavigation } from '../../stepNavigation';
import { LoginInfo } from '../components/LoginInfo';

/** Asks whether an account that is linked to another device should be linked to this one instead. */
export function LoginInfoAccountRecoveryScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, onCancel, onMore } = useLoginInfoAccountRecoveryNavigation();
  return (
    <MainLayout isSafeArea showBackBtn={false}>
      <LoginInfo
        title={formatMessage({ id: 'accountrecovery.2FA.infoscreen.title' })}
        subtitle={formatMessage({ id: 'accountrecovery.2FA.infoscreen.header' })}
        infoTitle={formatMessage({ id: 'accountrecovery.2FA.infoscreen.infobox' })}
        moreInfoText={formatMessage({ id: 'accountrecovery.2FA.infoscreen.moreinfo' })}
        onMoreBtnPress={onMore}
        continueBtnTitle={formatMessage({ id: 'accountrecovery.2FA.infoscreen.greenbutton' })}
        onContinueBtnPress={onNext}
        cancelBtnTitle={formatMessage({ id: 'accountrecovery.2FA.infoscreen.cancel' })}
        onCancelBtnPress={onCancel}
      />
    </MainLayout>
  );
}
