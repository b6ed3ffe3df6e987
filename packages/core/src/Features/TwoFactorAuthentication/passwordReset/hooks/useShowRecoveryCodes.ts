import { alert } from '@kelvo/platform/alerts';
import { clipboard } from '@kelvo/platform/clipboard';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useFormatMessage } from '../../../../Language';
import { usePasswordResetNavigation } from './usePasswordResetNavigation';

const COPIED_MS = 3000;

export function useShowRecoveryCodes(code: string) {
  const formatMessage = useFormatMessage();
  const { onLoginComplete } = usePasswordResetNavigation();
  const [isCopied, setCopied] = useState(false);
  const [isInformedChecked, onInformedChange] = useState(false);
  return {
    isCopied,
    isInformedChecked,
    onInformedChange,
    /** True while the next screen is open. If that screen can't load the user's data, it returns to this one. */
    isLoading: !useIsFocused(),
    onContinue: onLoginComplete,
    onCopyCode: async () => {
      try {
        await clipboard.write(code);
        setCopied(true);
        setTimeout(() => setCopied(false), COPIED_MS);
      } catch {
        alert(
          formatMessage({ id: 'passwordreset.codes.copy.error.title' }),
          formatMessage({ id: 'passwordreset.codes.copy.error.message' }),
        );
      }
    },
  };
}
