import { getTheme } from '@kelvo/theme';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Header } from '../../../../UI/forms';
import { MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { useDeviceKeySetupNavigation } from '../../stepNavigation';
import { RequestFailed } from '../components/RequestFailed';
import { useDeviceKeySetup } from '../hooks/useDeviceKeySetup';

/** Links this device to the account as soon as the screen opens. */
export function DeviceKeySetupScreen() {
  const formatMessage = useFormatMessage();
  const { onNext } = useDeviceKeySetupNavigation();
  const { setupDeviceKey, isLoading, isSuccess, isError } = useDeviceKeySetup({ onSuccess: onNext });
  const start = useEffectEvent(setupDeviceKey);
  useEffect(() => {
    start();
  }, []);

  const message = formatMessage({ id: 'accountrecovery.2FA.loadingscreen.title' });
  return (
    <MainLayout isSafeArea showBackBtn>
      <StatusOverlay
        bgOpacity={1}
        loading={isLoading}
        message={message}
        description={formatMessage({ id: 'accountrecovery.2FA.loadingscreen.text' })}
        success={isSuccess}
        successMessage={formatMessage({ id: 'accountrecovery.2FA.loadingscreensuccess.title' })}
        error={isError}
        errorMessage={formatMessage({ id: 'error.somethingWentWrong' })}
        onErrorCallToAction={setupDeviceKey}
      />
      {isError && (
        <View style={styles.page}>
          <Header title={message} style={{ marginBottom: getTheme().spacing.md }} />
          <RequestFailed onRetry={setupDeviceKey} />
        </View>
      )}
    </MainLayout>
  );
}

const styles = StyleSheet.create({ page: { padding: 15 } });
