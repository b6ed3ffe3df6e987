import { articlesBelongings } from '../Articles';
import { dashboardBelongings } from '../Dashboard';
import { type Belongings } from '../Effects';
import { notificationsBelongings } from '../Notifications';
import { trackingBelongings } from '../Tracking';
import { type RootState } from './reducers';

/** Until the features are there that keep them. */
const othersToCome: Belongings = { records: { ChatMessage: false } };

/** What the features keep for the one who is signed in: one line each. */
export const belongings: readonly Belongings<RootState>[] = [
  trackingBelongings,
  articlesBelongings,
  dashboardBelongings,
  notificationsBelongings,
  othersToCome,
];
