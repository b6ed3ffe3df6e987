/*
 * Compares each network status with the one before it and shows a toast for the change. A start
 * without a connection goes from 'initial' to 'disconnected' and so does show the offline toast.
 * The status is also returned to the caller.
 */
import { useEffect, useRef } from 'react';

import { useFormatMessage } from '../../Language';
import { useToast } from '../../UI/toasts';
import { type NetworkStatus, useNetworkConnection } from '../launch/useNetworkConnection';

/** Shows a toast when the connection is lost and when it returns, but none when the app starts online. */
export function useConnectionNotices(): NetworkStatus {
  const { status } = useNetworkConnection();
  const formatMessage = useFormatMessage();
  const { success, error } = useToast();
  const previous = useRef<NetworkStatus>('initial');
  useEffect(() => {
    // The effect also runs when `formatMessage` or a toast function changes. Without this check, a
    // change of language while offline would show the offline toast again.
    if (previous.current === status) {
      return;
    }
    if (previous.current === 'disconnected' && status === 'connected') {
      success({
        title: formatMessage({ id: 'toast.regained.connection.title', defaultMessage: 'Online' }),
        message: formatMessage({ id: 'toast.regained.connection.message', defaultMessage: 'Verbindung wiederhergestellt' }),
      });
    }
    if (status === 'disconnected') {
      error({
        title: formatMessage({ id: 'toast.lost.connection.title', defaultMessage: 'Offline' }),
        message: formatMessage({ id: 'toast.lost.connection.message', defaultMessage: 'Verlorene Verbindung' }),
      });
    }
    previous.current = status;
  }, [error, formatMessage, status, success]);
  return status;
}
