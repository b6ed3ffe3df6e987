import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';

import { useFormatMessage } from '../../Language';

/** One transaction. Answers whether it went well; if not, nothing was changed and the user is told. */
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
