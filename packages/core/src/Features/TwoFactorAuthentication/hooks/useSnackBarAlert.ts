import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { showLeftHealthAppSnack } from '../../../Dashboard';

/** Opens links that leave the app. The user is asked first. */
export function useSnackBarAlert(): { onPressLink: (url: string) => void } {
  const dispatch = useDispatch();
  const onPressLink = useCallback(
    (url: string) => {
      dispatch(showLeftHealthAppSnack(url));
    },
    [dispatch],
  );
  return { onPressLink };
}
