import { accountBelongings } from '../Account';
import { articlesBelongings } from '../Articles';
import { chatBelongings } from '../Chat';
import { dashboardBelongings } from '../Dashboard';
import { type Belongings } from '../Effects';
import { programBelongings } from '../Features/HealthProgram';
import { notificationsBelongings } from '../Notifications';
import { profileBelongings } from '../Profile';
import { trackingBelongings } from '../Tracking';
import { type RootState } from './reducers';

/** What the features keep for the one who is signed in: one line each. */
export const belongings: readonly Belongings<RootState>[] = [
  accountBelongings,
  trackingBelongings,
  articlesBelongings,
  programBelongings,
  dashboardBelongings,
  notificationsBelongings,
  chatBelongings,
  profileBelongings,
];
