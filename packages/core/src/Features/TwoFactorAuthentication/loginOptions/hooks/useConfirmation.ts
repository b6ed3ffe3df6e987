/*
 * Returns a function that opens a dialog with a translated title and two buttons; onConfirm runs
 * on confirmation, while cancelling calls nothing.
 */
import { alert } from '@kelvo/platform/alerts';

import { type MessageId, useFormatMessage } from '../../../../Language';

/** Asks the user to confirm before something is removed. */
export function useConfirmation() {
  const formatMessage = useFormatMessage();
  return (title: MessageId, onConfirm: () => void) =>
    alert(formatMessage({ id: title }), undefined, [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      { text: formatMessage({ id: '_common.confirm' }), onPress: onConfirm },
    ]);
}
