import { useQuery } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { useEffect, useRef, useSyncExternalStore } from 'react';

import { useFormatMessage } from '../../Language';
import { isAppOpen, navigationRef, ScreenNames } from '../../Routes';
import { confirmWarning, getWarningMessageDescriptorFromTrackingWarningType, nextWarning } from '../../Tracking';

interface State {
  routes: readonly { name: string; state?: State }[];
}

const holdsEditor = (state: State | undefined): boolean =>
  !!state?.routes.some((route) => route.name === ScreenNames.TrackingModal || holdsEditor(route.state));

/** Anybody can see the sign-in pages. And what an open editor has stored by itself may still be taken back. */
const isTimeToWarn = () => isAppOpen() && !holdsEditor(navigationRef.getRootState());
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);

/** Shows the waiting health warnings one after another. */
export function useHealthWarnings(): void {
  const formatMessage = useFormatMessage();
  const warning = nextWarning(useQuery('TrackingWarning'));
  const mayWarn = useSyncExternalStore(onNavigation, isTimeToWarn);
  const isShown = useRef(false);

  useEffect(() => {
    if (!warning || !mayWarn || isShown.current) {
      return undefined;
    }
    const understood = {
      text: formatMessage({ id: 'tracking.warningDialog.understood' }),
      onPress: () => {
        isShown.current = false;
        confirmWarning(warning);
      },
    };
    const message = getWarningMessageDescriptorFromTrackingWarningType(warning);
    // A warning alone leaves open whether it can wait until next week.
    const text = [message, { id: 'tracking.warningDialog.whomToCall' } as const].map((part) => formatMessage(part).trim()).join('\n\n');
    const { cancel } = runAfterInteractions(() => {
      isShown.current = true;
      alert(formatMessage({ id: 'tracking.warningDialog.warning' }), text, [understood]);
    });
    return cancel;
  }, [formatMessage, mayWarn, warning]);
}
