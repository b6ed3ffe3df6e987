/*
 * Turns three kinds of storage trouble into alerts. Damage and loss are looked up when the
 * component mounts, while failed writes are reported through a listener.
 */
import { forgetLostJournal, getDamagedDatabaseFile, isJournalLost, useDatabaseWriteFailed } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { useEffect, useRef } from 'react';

import { useFormatMessage } from '../../Language';

/** Tells the user at once when their journal is damaged or lost, or when an entry can't be saved. */
export function useStorageNotices(): void {
  const formatMessage = useFormatMessage();
  const isToldOfWrites = useRef(false);

  useEffect(() => {
    if (getDamagedDatabaseFile()) {
      alert(formatMessage({ id: 'storage.damaged.title' }), formatMessage({ id: 'storage.damaged.message' }));
    }
    if (isJournalLost()) {
      // The loss is forgotten when the user presses OK, not as soon as the notice is shown.
      alert(formatMessage({ id: 'storage.lost.title' }), formatMessage({ id: 'storage.lost.message' }), [
        { text: formatMessage({ id: '_common.OK' }), onPress: forgetLostJournal },
      ]);
    }
  }, [formatMessage]);

  useDatabaseWriteFailed(({ isRepeated }) => {
    // Even a repeated failure is told if this hook has shown no such notice so far.
    if (!isRepeated || !isToldOfWrites.current) {
      isToldOfWrites.current = true;
      alert(formatMessage({ id: 'storage.notWritten.title' }), formatMessage({ id: 'storage.notWritten.message' }));
    }
  });
}
