import { alert } from '@kelvo/platform/alerts';

import { useFormatMessage } from '../../Language';

/** What plays comes from the server, so that is the likely reason when it doesn't. */
export function useNetworkAlert(): () => void {
  const formatMessage = useFormatMessage();
  return () => {
    alert(
      formatMessage({ id: '_common.checkNetwork', defaultMessage: 'Internet Connection' }),
      formatMessage({ id: '_common.checkNetworkExplanation', defaultMessage: 'Please check your internet connection and try again.' }),
    );
  };
}
