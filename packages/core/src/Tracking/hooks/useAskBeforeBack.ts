import { alert } from '@kelvo/platform/alerts';
import { useState } from 'react';
import { useStore } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { useBackKey } from '../../UI/layouts';
import { contentOf } from '../model/entryData';
import { type WithTracking } from '../trackingTypes';

/** The back key is hit by mistake: it asks before it throws away what was entered. The header's "Cancel" is pressed on purpose. */
export function useAskBeforeBack(leave: () => void): void {
  const store = useStore<WithTracking>();
  const formatMessage = useFormatMessage();
  const content = () => contentOf(store.getState().tracking.unsavedTracking);
  const [opened] = useState(content);
  useBackKey(() => {
    if (content() === opened) {
      return false;
    }
    alert(formatMessage({ id: 'tracking.leave.title' }), formatMessage({ id: 'tracking.leave.text' }), [
      { text: formatMessage({ id: 'tracking.leave.discard' }), style: 'destructive', onPress: leave },
      { text: formatMessage({ id: 'tracking.leave.stay' }), style: 'cancel' },
    ]);
    return true;
  });
}
