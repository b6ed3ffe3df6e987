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
    /** The next page is open. When that can't load the user, it comes back here. */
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
