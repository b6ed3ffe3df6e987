import { type Belongings } from '../Effects';
import { PENDING_DEEP_LINK } from '../Routes';

/** Leaves out default reminders that the user has not changed: they are created again for each user. */
const ownReminders = 'isActive == true OR isDeleted == true OR reminderName != null OR reminderDefaultNameKey == null';

export const notificationsBelongings: Belongings = {
  records: { Reminder: ownReminders },
  keys: [PENDING_DEEP_LINK],
};
