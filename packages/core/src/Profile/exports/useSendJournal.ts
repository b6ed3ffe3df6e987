import { useDispatch } from 'react-redux';

import * as server from '../../Api';
import { sendWaitingEntries, updateLastTimeTrackingDBChangedActionCreator } from '../../Tracking';

/**
 * The server writes the reports. What was entered without a network waits for the next start of the app, and would be missing in them
 * without a word.
 */
export function useSendJournal(): () => Promise<void> {
  const dispatch = useDispatch();
  return async () => {
    if (await sendWaitingEntries(server)) {
      dispatch(updateLastTimeTrackingDBChangedActionCreator());
    }
  };
}
