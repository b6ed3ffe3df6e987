import { listenerList } from '../listeners';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Lets the user close the dialog with Back, Escape or a tap beside it, even when it has no cancel button. */
  cancelable?: boolean;
  /** Called when the user closes the dialog that way, instead of the cancel button's `onPress`. */
  onDismiss?: () => void;
}

export interface Alert extends AlertOptions {
  id: number;
  title: string;
  text?: string;
  buttons: AlertButton[];
}

let waiting: readonly Alert[] = [];
let lastId = 0;
const listeners = listenerList();

function change(alerts: readonly Alert[]) {
  waiting = alerts;
  listeners.tell();
}

/** Queues a dialog. `AlertHost` shows the queued dialogs one after the other. */
export function alert(title: string, text?: string, buttons: AlertButton[] = [], options: AlertOptions = {}): void {
  lastId += 1;
  change([...waiting, { id: lastId, title, text, buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }], ...options }]);
}

export function currentAlert(): Alert | undefined {
  return waiting[0];
}

export const onAlertChange = listeners.add;

/** Removes the dialog before it calls `answer`, so that `answer` can open the next one. */
export function close(shown: Alert, answer?: () => void): void {
  if (waiting[0] === shown) {
    change(waiting.slice(1));
    answer?.();
  }
}
