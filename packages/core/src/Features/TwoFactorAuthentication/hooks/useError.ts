import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { useCallback } from 'react';

import { useFormatMessage } from '../../../Language';
import { useToast } from '../../../UI/toasts';

interface ErrorReport {
  error: unknown;
  title?: string;
  showToast?: boolean;
  captureOnSentry?: boolean;
}

/** Reports an error to Sentry, and also to the user when `showToast` is set. */
export function useError(): { captureError: (report: ErrorReport) => void } {
  const { show } = useToast();
  const formatMessage = useFormatMessage();
  const captureError = useCallback(
    ({ error, title, showToast = false, captureOnSentry = true }: ErrorReport) => {
      if (captureOnSentry) {
        SentryUtil.captureException(error);
      }
      if (showToast) {
        const generic = formatMessage({ id: 'error.somethingWentWrong', defaultMessage: 'Etwas ist schiefgelaufen.' });
        show({ type: 'error', title: title || generic, message: '' });
      }
    },
    [formatMessage, show],
  );
  return { captureError };
}
