import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';

import { type ServerFilterGroup } from '../Api';

export const FoodItemDBService = {
  async createOrUpdate(group: ServerFilterGroup): Promise<ServerFilterGroup> {
    try {
      localDatabase.write(() => localDatabase.create('FilterGroup', group, 'all'));
      return group;
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step: 'storeFilterGroup' } });
      throw error;
    }
  },

  async createOrUpdateFilters(groups: readonly ServerFilterGroup[]): Promise<void> {
    await Promise.all(groups.map((group) => FoodItemDBService.createOrUpdate(group)));
  },
};
