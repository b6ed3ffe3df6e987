/*
 * Makes leaving the tracking editor by the back key depend on whether anything would be lost. One
 * hook builds a dialog that runs the given callback only from its discard button; the other
 * compares the store's entries with their content at the first render and opens that dialog on a
 * difference.
 */
import { alert } from '@kelvo/platform/alerts';
import { useState } from 'react';
import { useStore } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { useBackKey } from '../../UI/layouts';
import { contentOf } from '../model/entryData';
import { getRefusedNumbers } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

/** Asks before unsaved data is discarded. For the back key only, which is easily hit by mistake; "Cancel" and "Close" don't ask. */
export function useAskToDiscard(): (leave: () => void) => void {
  const formatMessage = useFormatMessage();
  return (leave) => {
    alert(formatMessage({ id: 'tracking.leave.title' }), formatMessage({ id: 'tracking.leave.text' }), [
      { text: formatMessage({ id: 'tracking.leave.discard' }), style: 'destructive', onPress: leave },
      { text: formatMessage({ id: 'tracking.leave.stay' }), style: 'cancel' },
    ]);
  };
}

export function useAskBeforeBack(leave: () => void): void {
  const store = useStore<WithTracking>();
  const ask = useAskToDiscard();
  const content = () => contentOf(store.getState().tracking.unsavedTracking);
  const [opened] = useState(content);
  useBackKey(() => {
    // An invalid number leaves its entry without a value, so comparing content alone could miss
    // text typed into an empty field.
    if (content() === opened && getRefusedNumbers(store.getState().tracking).length === 0) {
      return false;
    }
    ask(leave);
    return true;
  });
}
