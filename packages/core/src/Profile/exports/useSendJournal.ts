import { useDispatch } from 'react-redux';

import * as server from '../../Api';
import { sendWaitingEntries, updateLastTimeTrackingDBChangedActionCreator } from '../../Tracking';

/**
 * Uploads waiting journal entries before the server creates a report. Entries made offline are otherwise not uploaded until the next start
 * of the app, and the report would lack them without a notice.
 */
export function useSendJournal(): () => Promise<void> {
  const dispatch = useDispatch();
  return async () => {
    if (await sendWaitingEntries(server)) {
      dispatch(updateLastTimeTrackingDBChangedActionCreator());
    }
  };
}
