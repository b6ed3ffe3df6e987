import { useEffect, useEffectEvent } from 'react';

import { useFormatMessage } from '../../../../Language';
import { MainLayout, StatusOverlay } from '../../../../UI';
import { useDeviceKeySetupNavigation } from '../../stepNavigation';
import { RequestFailed } from '../components/RequestFailed';
import { useDeviceKeySetup } from '../hooks/useDeviceKeySetup';

/** Links this device as soon as it opens. */
export function DeviceKeySetupScreen() {
  const formatMessage = useFormatMessage();
  const { onNext } = useDeviceKeySetupNavigation();
  const { setupDeviceKey, isLoading, isSuccess, isError } = useDeviceKeySetup({ onSuccess: onNext });
  const start = useEffectEvent(setupDeviceKey);
  useEffect(() => {
    start();
  }, []);
  return (
    <MainLayout isSafeArea showBackBtn>
      <StatusOverlay
        loading={isLoading}
        message={formatMessage({ id: 'accountrecovery.2FA.loadingscreen.title' })}
        description={formatMessage({ id: 'accountrecovery.2FA.loadingscreen.text' })}
        success={isSuccess}
        successMessage={formatMessage({ id: 'accountrecovery.2FA.loadingscreensuccess.title' })}
        error={isError}
        onErrorCallToAction={setupDeviceKey}
      />
      {isError && <RequestFailed onRetry={setupDeviceKey} />}
    </MainLayout>
  );
}
