import { type Belongings } from '../Effects';
import { PENDING_DEEP_LINK } from '../Routes';

/** The usual ones that nobody has touched needn't wait: each user gets them anew. */
const ownReminders = 'isActive == true OR isDeleted == true OR reminderName != null OR reminderDefaultNameKey == null';

export const notificationsBelongings: Belongings = {
  records: { Reminder: ownReminders },
  keys: [PENDING_DEEP_LINK],
};
