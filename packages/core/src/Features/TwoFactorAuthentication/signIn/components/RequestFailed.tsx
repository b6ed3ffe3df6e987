import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { InfoBlock, TemplateTextButton } from '../../../../UI';

/** Stands where the answer would have been. */
export function RequestFailed({ onRetry }: { onRetry: () => void }) {
  const formatMessage = useFormatMessage();
  return (
    <View role="alert">
      <InfoBlock iconType="error" color={getTheme().colors.darkOrange} title={formatMessage({ id: 'error.somethingWentWrong' })} />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.biometricid.setup.biometric.failed.greenbutton' })}
        onPress={onRetry}
        testID="signIn_retryButton"
      />
    </View>
  );
}
