import { useDispatch } from 'react-redux';

import * as server from '../../Api';
import { sendWaitingEntries, sendWaitingPhotos, updateLastTimeTrackingDBChangedActionCreator } from '../../Tracking';

/**
 * Uploads waiting journal entries before the server creates a report. Entries made offline are otherwise not uploaded until the next start
 * of the app, and the report would lack them without a notice. Rejects when something may not have reached the server.
 */
export function useSendJournal({ includesPhotos = false } = {}): () => Promise<void> {
  const dispatch = useDispatch();
  return async () => {
    const { isComplete, hasNews } = await sendWaitingEntries(server);
    if (hasNews) {
      dispatch(updateLastTimeTrackingDBChangedActionCreator());
    }
    if (!isComplete) {
      throw new Error('Journal entries did not reach the server');
    }
    if (includesPhotos) {
      await sendWaitingPhotos(server);
    }
  };
}
