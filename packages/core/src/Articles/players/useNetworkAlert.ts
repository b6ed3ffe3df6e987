import { alert } from '@kelvo/platform/alerts';

import { useFormatMessage } from '../../Language';

/** Returns a function that asks the user to check the connection: the likely reason when audio or video from the server doesn't play. */
export function useNetworkAlert(): () => void {
  const formatMessage = useFormatMessage();
  return () => {
    alert(
      formatMessage({ id: '_common.checkNetwork', defaultMessage: 'Internet Connection' }),
      formatMessage({ id: '_common.checkNetworkExplanation', defaultMessage: 'Please check your internet connection and try again.' }),
    );
  };
}
