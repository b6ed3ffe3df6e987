import { useSyncExternalStore } from 'react';

import { useTapPause } from '../touches';
import { AlertDialog } from './AlertDialog';
import { currentAlert, onAlertChange } from './queue';

interface Props {
  /** The colour of the buttons' texts. */
  color?: string;
}

/** Renders the queued alerts. Mount it once, in the root of the app, beside everything else. */
export function AlertHost({ color = '#1f1f24' }: Props) {
  const shown = useSyncExternalStore(onAlertChange, currentAlert);
  useTapPause(shown?.id);
  return shown ? <AlertDialog key={shown.id} alert={shown} color={color} /> : null;
}
