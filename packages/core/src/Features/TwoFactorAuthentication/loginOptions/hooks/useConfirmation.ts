import { alert } from '@kelvo/platform/alerts';

import { type MessageId, useFormatMessage } from '../../../../Language';

/** Asks before something is taken away. */
export function useConfirmation() {
  const formatMessage = useFormatMessage();
  return (title: MessageId, onConfirm: () => void) =>
    alert(formatMessage({ id: title }), undefined, [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      { text: formatMessage({ id: '_common.confirm' }), onPress: onConfirm },
    ]);
}
