import { alert } from '@kelvo/platform/alerts';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { dequeueTrackingWarningActionCreator, getWarningMessageDescriptorFromTrackingWarningType, type WithTracking } from '../../Tracking';

/** Shows the waiting health warnings one after another. */
export function useHealthWarnings(): void {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const queue = useSelector(({ tracking }: WithTracking) => tracking.trackingWarningQueue);
  const isShown = useRef(false);

  useEffect(() => {
    const warning = queue.peek();
    const message = warning && getWarningMessageDescriptorFromTrackingWarningType(warning.value);
    if (!message || isShown.current) {
      return;
    }
    isShown.current = true;
    const understood = {
      text: formatMessage({ id: 'tracking.warningDialog.understood' }),
      onPress: () => {
        isShown.current = false;
        dispatch(dequeueTrackingWarningActionCreator());
      },
    };
    // A warning alone leaves open whether it can wait until next week.
    const text = [message, { id: 'tracking.warningDialog.whomToCall' } as const].map((part) => formatMessage(part).trim()).join('\n\n');
    runAfterInteractions(() => alert(formatMessage({ id: 'tracking.warningDialog.warning' }), text, [understood]));
  }, [dispatch, formatMessage, queue]);
}
