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

/** For each feature, its data that belongs to the signed-in user. */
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
