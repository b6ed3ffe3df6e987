import { type MessageId } from '../../Language';

/** The ids are stored on devices, with "sliver" as it stands. */
const announcements = {
  foodspotting: {
    bronzeFoodPictures10: 'achievements.notification.youTook10PicturesInKelvo',
    sliverFoodPictures25: 'achievements.notification.youTook25PicturesInKelvo',
    goldFoodPictures50: 'achievements.notification.youTook50PicturesInKelvo',
    lifeGoalFoodPictures100: 'achievements.notification.youTook100PicturesInKelvo',
  },
  gourmet: {
    bronzeFavMeals2: 'achievements.notification.youAdded2MealsToYourFavoriteList',
    silverFavMeals10: 'achievements.notification.youAdded10MealsToYourFavoriteList',
    goldFavMeals20: 'achievements.notification.youAdded20MealsToYourFavoriteList',
    lifeGoalFavMeals50: 'achievements.notification.youAdded50MealsToYourFavoriteList',
  },
  tracker: {
    bronzeTrackingPoints150: 'achievements.notification.youEarned150TrackingPoints',
    silverTrackingPoints500: 'achievements.notification.youEarned500TrackingPoints',
    goldTrackingPoints5000: 'achievements.notification.youEarned5000TrackingPoints',
    lifeGoalTrackingPoints20000: 'achievements.notification.youEarned20000TrackingPoints',
  },
  streak: {
    bronzeStreak3: 'achievements.notification.youAchieved3DayStreak',
    silverStreak7: 'achievements.notification.youAchieved7DayStreak',
    goldStreak30: 'achievements.notification.youAchieved30DayStreak',
    lifeGoalStreak100: 'achievements.notification.youAchieved100DayStreak',
  },
} as const satisfies Record<string, Record<string, MessageId>>;

type Category = keyof typeof announcements;

const achievements = new Map(
  (Object.keys(announcements) as Category[]).flatMap((category) =>
    Object.entries<MessageId>(announcements[category]).map(([id, announcement]) => [
      id,
      { heading: { id: `profile.achievements.${category}` as const }, announcement: { id: announcement } },
    ]),
  ),
);

export const categoryFromAchievementId = (id: string) => achievements.get(id)?.heading;
export const achievementNotificationMessageFromAchievementId = (id: string) => achievements.get(id)?.announcement;
