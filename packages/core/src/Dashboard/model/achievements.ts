import { type MessageId } from '../../Language';

export enum AchievementsCategoryTypesEnum {
  foodspotting = 'Foodspotting',
  gourmet = 'Gourmet',
  tracker = 'Tracker',
  streak = 'Streak',
}

export enum AchievementsLevelsEnum {
  bronze = 'Bronze medal',
  silver = 'Silver medal',
  gold = 'Gold medal',
  lifeGoal = 'Life goal',
}

// These ids are stored on devices, so they can't be changed. That includes the typo "sliver".

export enum FoodAchievementsIdsEnum {
  bronze = 'bronzeFoodPictures10',
  silver = 'sliverFoodPictures25',
  gold = 'goldFoodPictures50',
  lifeGoal = 'lifeGoalFoodPictures100',
}
export enum GourmetAchievementsIdsEnum {
  bronze = 'bronzeFavMeals2',
  silver = 'silverFavMeals10',
  gold = 'goldFavMeals20',
  lifeGoal = 'lifeGoalFavMeals50',
}
export enum TrackingAchievementsIdsEnum {
  bronze = 'bronzeTrackingPoints150',
  silver = 'silverTrackingPoints500',
  gold = 'goldTrackingPoints5000',
  lifeGoal = 'lifeGoalTrackingPoints20000',
}
export enum StreakAchievementsIdsEnum {
  bronze = 'bronzeStreak3',
  silver = 'silverStreak7',
  gold = 'goldStreak30',
  lifeGoal = 'lifeGoalStreak100',
}

type Level = keyof typeof AchievementsLevelsEnum;

interface Category {
  ids: Readonly<Record<Level, string>>;
  /** From bronze to the life goal. `least` is the count that is needed; the texts are for the achievements screen and the announcement. */
  tiers: readonly (readonly [least: number, description: MessageId, announcement: MessageId])[];
}

const categories: Readonly<Record<keyof typeof AchievementsCategoryTypesEnum, Category>> = {
  foodspotting: {
    ids: FoodAchievementsIdsEnum,
    tiers: [
      [10, 'achievements.foodspotting.10picturesOfFood', 'achievements.notification.youTook10PicturesInKelvo'],
      [25, 'achievements.foodspotting.25picturesOfFood', 'achievements.notification.youTook25PicturesInKelvo'],
      [50, 'achievements.foodspotting.50picturesOfFood', 'achievements.notification.youTook50PicturesInKelvo'],
      [100, 'achievements.foodspotting.100picturesOfFood', 'achievements.notification.youTook100PicturesInKelvo'],
    ],
  },
  gourmet: {
    ids: GourmetAchievementsIdsEnum,
    tiers: [
      [2, 'achievements.gourmet.2favoriteMealsSaved', 'achievements.notification.youAdded2MealsToYourFavoriteList'],
      [10, 'achievements.gourmet.10favoriteMealsSaved', 'achievements.notification.youAdded10MealsToYourFavoriteList'],
      [20, 'achievements.gourmet.20favoriteMealsSaved', 'achievements.notification.youAdded20MealsToYourFavoriteList'],
      [50, 'achievements.gourmet.50favoriteMealsSaved', 'achievements.notification.youAdded50MealsToYourFavoriteList'],
    ],
  },
  tracker: {
    ids: TrackingAchievementsIdsEnum,
    tiers: [
      [150, 'achievements.tracking.150trackingPoints', 'achievements.notification.youEarned150TrackingPoints'],
      [500, 'achievements.tracking.500trackingPoints', 'achievements.notification.youEarned500TrackingPoints'],
      [5000, 'achievements.tracking.5000trackingPoints', 'achievements.notification.youEarned5000TrackingPoints'],
      [20000, 'achievements.tracking.20000trackingPoints', 'achievements.notification.youEarned20000TrackingPoints'],
    ],
  },
  streak: {
    ids: StreakAchievementsIdsEnum,
    tiers: [
      [3, 'achievements.streak.3dayStreak', 'achievements.notification.youAchieved3DayStreak'],
      [7, 'achievements.streak.7dayStreak', 'achievements.notification.youAchieved7DayStreak'],
      [30, 'achievements.streak.30dayStreak', 'achievements.notification.youAchieved30DayStreak'],
      [100, 'achievements.streak.100dayStreak', 'achievements.notification.youAchieved100DayStreak'],
    ],
  },
};

export interface Achievement {
  id: string;
  category: AchievementsCategoryTypesEnum;
  level: AchievementsLevelsEnum;
  /** The count at which the achievement is reached. */
  least: number;
  description: { id: MessageId };
  announcement: { id: MessageId };
}

const levels = ['bronze', 'silver', 'gold', 'lifeGoal'] as const;

/** By category, and from the easiest to the hardest. */
export const achievements: readonly Achievement[] = (Object.keys(categories) as (keyof typeof categories)[]).flatMap((name) =>
  categories[name].tiers.map(([least, description, announcement], place) => {
    const level = levels[place] ?? 'lifeGoal';
    return {
      id: categories[name].ids[level],
      category: AchievementsCategoryTypesEnum[name],
      level: AchievementsLevelsEnum[level],
      least,
      description: { id: description },
      announcement: { id: announcement },
    };
  }),
);

const achievementWith = (id: string) => achievements.find((achievement) => achievement.id === id);

const headings = {
  Foodspotting: { id: 'profile.achievements.foodspotting' },
  Gourmet: { id: 'profile.achievements.gourmet' },
  Tracker: { id: 'profile.achievements.tracker' },
  Streak: { id: 'profile.achievements.streak' },
} as const satisfies Record<AchievementsCategoryTypesEnum, { id: MessageId }>;

export const getAllAchievementIds = (): string[] => achievements.map(({ id }) => id);
export const headingFromAchievementCategory = (category: AchievementsCategoryTypesEnum) => headings[category];
export function categoryFromAchievementId(id: string) {
  const achievement = achievementWith(id);
  return achievement && headings[achievement.category];
}
/** No screen uses this yet. @unread */
export const descriptionFromAchievementId = (id: string) => achievementWith(id)?.description;
export const achievementNotificationMessageFromAchievementId = (id: string) => achievementWith(id)?.announcement;

export const isAchievementComplete = (id: string, completedAchievements: readonly string[]): boolean => completedAchievements.includes(id);

const reachedIn =
  (category: AchievementsCategoryTypesEnum) =>
  ({ completedAchievements }: { completedAchievements: readonly string[] }): string[] =>
    completedAchievements.filter((id) => achievementWith(id)?.category === category);

export const getCompletedFoodPicturesAchievements = reachedIn(AchievementsCategoryTypesEnum.foodspotting);
export const getCompletedGourmetAchievements = reachedIn(AchievementsCategoryTypesEnum.gourmet);
export const getCompletedTrackingAchievements = reachedIn(AchievementsCategoryTypesEnum.tracker);
export const getCompletedStreakAchievements = reachedIn(AchievementsCategoryTypesEnum.streak);

/** Adds the achievements that `count` reaches to those reached before, which are kept even if the count has fallen since. */
export const withReachedTiers = (category: AchievementsCategoryTypesEnum, count: number, reached: readonly string[]): string[] => [
  ...reached,
  ...achievements.filter((one) => one.category === category && count >= one.least).map(({ id }) => id),
];
