import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';

import { readOr } from '../model/readOr';
import { type Activity, ActivityTrack } from './activityTypes';

const stored = (track?: ActivityTrack): Activity[] => {
  const all = localDatabase.objects('Activity');
  const some = track ? all.filtered('track == $0', track) : all;
  return some.sorted('order').map(({ id, order, action, track: own, image, title, subtitle, url, itemId }) => ({
    id,
    order,
    action,
    track: own,
    image,
    title,
    subtitle,
    url,
    itemId,
  }));
};

/** Reads and writes the suggested activities in the database. Returns plain copies of the records. */
export const ActivitiesDBService = {
  getOnboardingActivitiesSync: () => readOr([], () => stored(ActivityTrack.ONBOARDING)),
  getOngoingActivitiesSync: () => readOr([], () => stored(ActivityTrack.ONGOING)),
  getAll: async () => stored(),

  async create(activity: Activity): Promise<Activity> {
    try {
      localDatabase.write(() => localDatabase.create('Activity', activity, 'all'));
      return activity;
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step: 'storeActivity' } });
      throw error;
    }
  },

  async createMany(activities: readonly Activity[]): Promise<readonly Activity[]> {
    if (!Array.isArray(activities)) {
      throw new TypeError('A list of activities is expected');
    }
    await Promise.all(activities.map(ActivitiesDBService.create));
    return activities;
  },
};
