import { type Belongings } from '../Effects';

/** The usual ones that nobody has touched needn't wait: each user gets them anew. */
const ownReminders = 'isActive == true OR isDeleted == true OR reminderName != null OR reminderDefaultNameKey == null';

export const notificationsBelongings: Belongings = {
  records: { Reminder: ownReminders },
};
