import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';

import { useFormatMessage } from '../../../../Language';
import { RecoveryCodeNote } from '../../signIn/components/RecoveryCodeNote';
import { accessibilityLabels, testIds } from '../../testIds';
import { useShowRecoveryCodes } from '../hooks/useShowRecoveryCodes';

const texts = {
  title: 'passwordreset.codes.header.title',
  copied: 'passwordreset.codes.codecopied',
  info: 'passwordreset.codes.warning.message',
  checkbox: 'passwordreset.codes.checkbox',
  button: 'passwordreset.codes.continue.button',
} as const;

/** The last step to a new password: the code that replaces the one just used. */
export function ShowRecoveryCodesScreen() {
  const { params } = useRoute<RouteProp<Record<'code', { code: string }>>>();
  const { onCopyCode, onContinue, ...note } = useShowRecoveryCodes(params.code);
  return (
    <RecoveryCodeNote
      {...note}
      recoveryCode={params.code}
      subtitle={useFormatMessage()({ id: 'passwordreset.codes.header.subtitle' })}
      texts={texts}
      infoColor={getTheme().colors.blue}
      ids={testIds.ShowRecoveryCodesScreen}
      labels={accessibilityLabels.ShowRecoveryCodesScreen}
      onCodeCopyToClipboard={onCopyCode}
      onContinue={onContinue}
    />
  );
}
