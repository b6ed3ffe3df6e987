import { localDatabase } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../Account';
import { isArticleCompleted, type WithArticles } from '../../Articles';
import { type FormatMessage, type MessageId } from '../../Language';
import { getAllNonDeletedTrackingData } from '../../Tracking';
import { readOr } from '../model/readOr';
import { type WithActivities } from './activitiesSlice';
import { type Activity, ActivityTrackState, ActivityType } from './activityTypes';

const DAY_MS = 86_400_000;
const ONBOARDING_DAYS = 7;

interface Meal {
  title: MessageId;
  /** The meal is suggested from this hour (local time) until the hour `until`. */
  from: number;
  until: number;
  /** The meal isn't suggested if food was tracked since this hour. */
  trackedFrom: number;
}
const meals: readonly Meal[] = [
  { title: 'dashboard.activities.trackBreakfast', from: 5, until: 12, trackedFrom: 4 },
  { title: 'dashboard.activities.trackLunch', from: 12, until: 18, trackedFrom: 12 },
  { title: 'dashboard.activities.trackDinner', from: 18, until: 23, trackedFrom: 18 },
];
const mealNow = (): Meal | undefined => meals.find(({ from, until }) => now().getHours() >= from && now().getHours() < until);

function isMealMissing(): boolean {
  const meal = mealNow();
  if (!meal) {
    return false;
  }
  const at = (hour: number) => new Date(new Date(now()).setHours(hour, 0, 0, 0));
  const end = meal.until === 23 ? '<=' : '<';
  const query = `trackingType == "food" AND timestamptracking >= $0 AND timestamptracking ${end} $1`;
  return readOr(false, () => getAllNonDeletedTrackingData().filtered(query, at(meal.trackedFrom), at(meal.until)).isEmpty());
}

/** Notifications are switched on in the settings of the phone, which a browser doesn't have. @unread */
export const isActivityAllowedOnPlatform = ({ action }: Partial<Activity>): boolean => action !== ActivityType.ENABLE_PUSH_NOTIFICATIONS;

/** No screen uses this yet. @unread */
export const getActivitiesStatus = ({ activities }: WithActivities) => activities.status;
/** No screen uses this yet. @unread */
export const getPlatformSpecificOnboardingActivities = ({ activities }: WithActivities) =>
  activities.onboardingActivities.filter(isActivityAllowedOnPlatform);
/** No screen uses this yet. @unread */
export const getPlatformSpecificOngoingActivities = ({ activities }: WithActivities) =>
  activities.ongoingActivities.filter(isActivityAllowedOnPlatform);
/** No screen uses this yet. @unread */
export const getNonCompletedOnboardingActivities = (state: WithActivities) =>
  getPlatformSpecificOnboardingActivities(state).filter(({ id }) => !state.activities.completedOnboardingActivitiesById[id]);
/** No screen uses this yet. @unread */
export const getNonCompletedOngoingActivities = (state: WithActivities) =>
  getPlatformSpecificOngoingActivities(state).filter(({ id }) => !state.activities.completedOngoingActivitiesById[id]);
/** Articles that aren't stored on this device count as not completed. @unread */
export const getNonCompletedArticles = ({ activities }: WithActivities) =>
  activities.programActivities.filter(({ id }) => !isArticleCompleted(localDatabase.objectForPrimaryKey('Article', id)?.progress));

interface Situation {
  activity: Activity;
  email?: string | null;
  unverifiedEmail?: string | null;
  isEligibleToSeePrograms: boolean;
}

export function shouldShowActivity({ activity, email, unverifiedEmail, isEligibleToSeePrograms }: Situation): boolean {
  switch (activity.action) {
    case ActivityType.ENTER_EMAIL:
      return !email && !unverifiedEmail;
    case ActivityType.CONFIRM_EMAIL:
      return !!unverifiedEmail;
    case ActivityType.OPEN_PROGRAM: {
      const { itemId } = activity;
      return isEligibleToSeePrograms && !!itemId && readOr(false, () => !!localDatabase.objectForPrimaryKey('Program', itemId));
    }
    case ActivityType.OPEN_TRACKING:
      return isMealMissing();
    default:
      return true;
  }
}

export const isOnboardingCompleted = (doneOn?: Date | string | null): boolean =>
  !!doneOn && now().getTime() - new Date(doneOn).getTime() >= ONBOARDING_DAYS * DAY_MS;

/** The activities that suit the user at this moment; none after the onboarding phase. @unread */
export function getActivitiesToShow(state: WithActivities & WithAccountInfo & WithArticles) {
  const { email, unverifiedEmail, onboardingDoneOnDate } = state.accountInfo;
  if (isOnboardingCompleted(onboardingDoneOnDate)) {
    return { activities: [], track: ActivityTrackState.ONGOING };
  }
  const isEligibleToSeePrograms = state.articles.isUserEligibleToSeeArticlesV2;
  const activities = getNonCompletedOnboardingActivities(state).filter((activity) =>
    shouldShowActivity({ activity, email, unverifiedEmail, isEligibleToSeePrograms }),
  );
  return { activities, track: ActivityTrackState.ONBOARDING };
}

/** No screen uses this yet. @unread */
export function getActivityTitle({ action, title }: Activity, formatMessage: FormatMessage): string {
  const meal = action === ActivityType.OPEN_TRACKING ? mealNow() : undefined;
  return meal ? formatMessage({ id: meal.title }) : title;
}

/** No screen uses this yet. @unread */
export const useCountTrackTotalActivities = (track: ActivityTrackState): number =>
  useSelector((state: WithActivities) => {
    if (track === ActivityTrackState.ONBOARDING) {
      return getPlatformSpecificOnboardingActivities(state).length;
    }
    return track === ActivityTrackState.ONGOING ? getPlatformSpecificOngoingActivities(state).length : 0;
  });
