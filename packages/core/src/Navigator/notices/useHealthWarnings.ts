import { useQuery } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { useEffect, useRef, useSyncExternalStore } from 'react';

import { useFormatMessage } from '../../Language';
import { isSignInComplete, navigationRef, ScreenNames } from '../../Routes';
import { confirmWarning, getWarningMessageDescriptorFromTrackingWarningType, nextWarning } from '../../Tracking';

interface State {
  routes: readonly { name: string; state?: State }[];
}

const holdsEditor = (state: State | undefined): boolean =>
  !!state?.routes.some((route) => route.name === ScreenNames.TrackingModal || holdsEditor(route.state));

/**
 * No warning appears on the sign-in pages, which anybody can see, nor while the tracking editor is open: the user may still undo an entry
 * that the editor has saved automatically.
 */
const isTimeToWarn = () => isSignInComplete() && !holdsEditor(navigationRef.getRootState());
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
    // The warning alone doesn't say how urgent it is, so the advice on whom to call follows.
    const text = [message, { id: 'tracking.warningDialog.whomToCall' } as const].map((part) => formatMessage(part).trim()).join('\n\n');
    const { cancel } = runAfterInteractions(() => {
      isShown.current = true;
      alert(formatMessage({ id: 'tracking.warningDialog.warning' }), text, [understood]);
    });
    return cancel;
  }, [formatMessage, mayWarn, warning]);
}
