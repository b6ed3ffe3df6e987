import { useFormatMessage } from '../../../../Language';
import { MainLayout } from '../../../../UI/layouts';
import { useLoginInfoNavigation } from '../../stepNavigation';
import { LoginInfo } from '../components/LoginInfo';

/** Explains that this device will be linked to an account that has no linked device yet. */
export function LoginInfoScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, onMore } = useLoginInfoNavigation();
  return (
    <MainLayout isSafeArea showBackBtn={false}>
      <LoginInfo
        title={formatMessage({ id: 'upgrade.2FA.infoscreen.title' })}
        subtitle={formatMessage({ id: 'upgrade.2FA.infoscreen.header' })}
        infoTitle={formatMessage({ id: 'upgrade.2FA.infoscreen.infobox' })}
        moreInfoText={formatMessage({ id: 'upgrade.2FA.infoscreen.moreinfolink' })}
        onMoreBtnPress={onMore}
        continueBtnTitle={formatMessage({ id: 'upgrade.2FA.infoscreen.greenbutton' })}
        onContinueBtnPress={onNext}
      />
    </MainLayout>
  );
}
