/*
 * Connects the snackbar to the notifications slice: its visibility and URL come from the store,
 * and closing it dispatches an action, so the component holds no state of its own.
 */
import { useDispatch, useSelector } from 'react-redux';

import { LeaveAppSnackbar } from '../../UI/snackbars';
import { hideLeftHealthAppSnack, type WithNotifications } from '../notificationsSlice';

/** Drawn once, above all screens. */
export function ExitHealthAppSnackbar() {
  const dispatch = useDispatch();
  const isOpen = useSelector(({ notifications }: WithNotifications) => notifications.leftHealthAppNotificationOpen);
  const url = useSelector(({ notifications }: WithNotifications) => notifications.externalUrl);
  return (
    <LeaveAppSnackbar
      isOpen={isOpen}
      url={url}
      onClose={() => {
        dispatch(hideLeftHealthAppSnack());
      }}
    />
  );
}
