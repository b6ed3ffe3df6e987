import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { hideLeftHealthAppSnack, type WithNotifications } from '../../Dashboard';
import { getCurrentRoute, navigationRef } from '../../Routes';
import { LeaveAppSnackbar } from '../../UI/snackbars';

/** Rendered once, above all screens. Closes when the user leaves the page with the link: on the next page it would cover other buttons. */
export function ExitHealthAppSnackbar() {
  const dispatch = useDispatch();
  const isOpen = useSelector(({ notifications }: WithNotifications) => notifications.leftHealthAppNotificationOpen);
  const url = useSelector(({ notifications }: WithNotifications) => notifications.externalUrl);
  const close = useCallback(() => {
    dispatch(hideLeftHealthAppSnack());
  }, [dispatch]);
  useEffect(() => {
    if (!isOpen) {
      return undefined;
    }
    const page = getCurrentRoute()?.key;
    return navigationRef.addListener('state', () => {
      if (getCurrentRoute()?.key !== page) {
        close();
      }
    });
  }, [close, isOpen]);
  return <LeaveAppSnackbar isOpen={isOpen} url={url} onClose={close} />;
}
