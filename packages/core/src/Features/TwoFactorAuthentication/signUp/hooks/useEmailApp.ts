/*
 * Opens the user's inbox, and if that fails shows a translated alert instead, so callers of
 * openEmailApp have no error to handle.
 */
import { alert } from '@kelvo/platform/alerts';
import { openInbox } from '@kelvo/platform/mailApp';
import { useCallback } from 'react';

import { useFormatMessage } from '../../../../Language';

export function useEmailApp(): { openEmailApp: () => void } {
  const formatMessage = useFormatMessage();
  const openEmailApp = useCallback(() => {
    openInbox().catch(() => {
      alert(formatMessage({ id: 'profile.noEmailAppVerifyTitle' }), formatMessage({ id: 'profile.noEmailAppVerifyMessage' }), [
        { text: formatMessage({ id: '_common.okay' }) },
      ]);
    });
  }, [formatMessage]);
  return { openEmailApp };
}
