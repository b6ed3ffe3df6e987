import { listenerList } from '../listeners';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Lets the user leave with Back, Escape or a tap beside the dialog although no button cancels. */
  cancelable?: boolean;
  /** Called when he does. */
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

/** The system's dialog. Several are shown one after the other. */
export function alert(title: string, text?: string, buttons: AlertButton[] = [], options: AlertOptions = {}): void {
  lastId += 1;
  change([...waiting, { id: lastId, title, text, buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }], ...options }]);
}

export function currentAlert(): Alert | undefined {
  return waiting[0];
}

export const onAlertChange = listeners.add;

/** Takes the dialog away first, so that the answer may open the next one. */
export function close(shown: Alert, answer?: () => void): void {
  if (waiting[0] === shown) {
    change(waiting.slice(1));
    answer?.();
  }
}
