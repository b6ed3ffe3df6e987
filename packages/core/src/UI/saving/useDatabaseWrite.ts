import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';

import { useFormatMessage } from '../../Language';

/** Returns a function that runs `change` in a transaction. On failure nothing is changed, the user sees an alert, and it returns false. */
export function useDatabaseWrite(): (change: () => void) => boolean {
  const formatMessage = useFormatMessage();
  return (change) => {
    try {
      localDatabase.write(change);
      return true;
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step: 'writeChoice' } });
      alert(formatMessage({ id: '_common.error' }), formatMessage({ id: '_common.errorTryAgain' }));
      return false;
    }
  };
}
