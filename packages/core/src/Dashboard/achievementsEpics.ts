import { localDatabase } from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { filter, ignoreElements, map, mergeMap } from 'rxjs';

import { type AppEpic, on, saveTrackingDataSuccessActionCreator } from '../Effects';
import {
  getAllNonDeletedTrackingData,
  postFavouriteMealItemSuccessActionCreator,
  refreshFavouriteMealItemAndFoodPicturesActionCreator,
} from '../Tracking';
import {
  addTotalPointsActionCreator,
  refreshTotalPointsActionCreator,
  setStreakLengthActionCreator,
  type WithGamification,
} from './gamificationSlice';
import {
  AchievementsCategoryTypesEnum as Categories,
  FoodAchievementsIdsEnum,
  getAllAchievementIds,
  getCompletedFoodPicturesAchievements,
  getCompletedGourmetAchievements,
  getCompletedStreakAchievements,
  getCompletedTrackingAchievements,
  GourmetAchievementsIdsEnum,
  StreakAchievementsIdsEnum,
  TrackingAchievementsIdsEnum,
  withReachedTiers,
} from './model/achievements';
import { getStreakLength, type Streak } from './model/trackingPoints';
import {
  loadCompletedAchievementsInitActionCreator,
  loadCompletedAchievementsSuccessActionCreator,
  restoreCompletedAchievementsActionCreator,
  updateCompletedAchievementsActionCreator,
  type WithNotifications,
} from './notificationsSlice';

type Epic = AppEpic<WithNotifications & WithGamification>;

/** Whether a category still has achievements to reach. Its life goal is the highest one. */
const isOpen = ({ notifications }: WithNotifications, lifeGoal: string) => !notifications.completedAchievements.includes(lifeGoal);

const hasPhoto = ({ imagePath }: { imagePath?: string | null }) => !!imagePath;

function computeFoodPicturesAchievementsHelper(reached: readonly string[]): string[] {
  // A quick upper limit, which includes the photos of favourites. If even that reaches nothing new, the slow count below isn't needed.
  const photographed = localDatabase.objects('MealItem').filtered('imagePath != $0 AND imagePath != $1', null, '');
  if (withReachedTiers(Categories.foodspotting, photographed.length, []).every((id) => reached.includes(id))) {
    return [...reached];
  }
  const photos = getAllNonDeletedTrackingData()
    .filtered('trackingType == $0 AND mealItems IN $1', 'food', photographed)
    .reduce((sum, { mealItems }) => sum + mealItems.filter(hasPhoto).length, 0);
  return withReachedTiers(Categories.foodspotting, photos, reached);
}

const computeTrackingAchievementsHelper = (totalPoints: number, reached: readonly string[]): string[] =>
  withReachedTiers(Categories.tracker, totalPoints, reached);

const computeFoodPicturesAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    filter(
      ({ trackingDataToPost }) =>
        isOpen(state.value, FoodAchievementsIdsEnum.lifeGoal) &&
        trackingDataToPost.some(({ deleted, mealItems }) => !deleted && mealItems.some(hasPhoto)),
    ),
    map(() => computeFoodPicturesAchievementsHelper(getCompletedFoodPicturesAchievements(state.value.notifications))),
    map(updateCompletedAchievementsActionCreator),
  );

const refreshFoodPicturesAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(refreshFavouriteMealItemAndFoodPicturesActionCreator),
    map(() => computeFoodPicturesAchievementsHelper(getCompletedFoodPicturesAchievements(state.value.notifications))),
    map(updateCompletedAchievementsActionCreator),
  );

function gourmetAchievementsIn({ notifications }: WithNotifications): string[] {
  const favourites = localDatabase.objects('MealItem').filtered('deleted == false AND isFavourite == true').length;
  return withReachedTiers(Categories.gourmet, favourites, getCompletedGourmetAchievements(notifications));
}

const computeGourmetAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(postFavouriteMealItemSuccessActionCreator, refreshFavouriteMealItemAndFoodPicturesActionCreator),
    filter(() => isOpen(state.value, GourmetAchievementsIdsEnum.lifeGoal)),
    map(() => updateCompletedAchievementsActionCreator(gourmetAchievementsIn(state.value))),
  );

const trackingAchievementsIn = ({ notifications, gamification }: WithNotifications & WithGamification) =>
  computeTrackingAchievementsHelper(gamification.totalPoints, getCompletedTrackingAchievements(notifications));

const computeTrackingAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(addTotalPointsActionCreator),
    filter(({ points }) => points > 0 && isOpen(state.value, TrackingAchievementsIdsEnum.lifeGoal)),
    map(() => updateCompletedAchievementsActionCreator(trackingAchievementsIn(state.value))),
  );

const streakAchievementsFor = ({ streak, today }: Streak, { notifications }: WithNotifications): string[] =>
  withReachedTiers(Categories.streak, streak + (today ? 1 : 0), getCompletedStreakAchievements(notifications));

/** Marks everything as reached that a restored journal has earned, before the other epics find and announce it one by one. */
const restoreAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(refreshTotalPointsActionCreator),
    map(() =>
      restoreCompletedAchievementsActionCreator([
        ...trackingAchievementsIn(state.value),
        ...computeFoodPicturesAchievementsHelper(getCompletedFoodPicturesAchievements(state.value.notifications)),
        ...gourmetAchievementsIn(state.value),
        ...streakAchievementsFor(getStreakLength(), state.value),
      ]),
    ),
  );

const computeStreakAchievementsEpic: Epic = (actions, state) =>
  actions.pipe(
    on(setStreakLengthActionCreator),
    filter(() => isOpen(state.value, StreakAchievementsIdsEnum.lifeGoal)),
    map(({ payload }) => updateCompletedAchievementsActionCreator(streakAchievementsFor(payload, state.value))),
  );

const loadCompletedAchievementsEpic: Epic = (actions) =>
  actions.pipe(
    on(loadCompletedAchievementsInitActionCreator),
    mergeMap(async () => {
      const kept = await plainStore.keys().catch((): string[] => []);
      return loadCompletedAchievementsSuccessActionCreator(getAllAchievementIds().filter((id) => kept.includes(id)));
    }),
  );

/** After a failed write, the ids are written again with the next achievement of their category. Until then, only the slice holds them. */
const saveCompletedAchievementsEpic: Epic = (actions) =>
  actions.pipe(
    on(updateCompletedAchievementsActionCreator, restoreCompletedAchievementsActionCreator),
    mergeMap(({ completedAchievements }) =>
      Promise.all([...new Set(completedAchievements)].map((id) => plainStore.set(id, 'true'))).catch(() => undefined),
    ),
    ignoreElements(),
  );

export const achievementsEpics: readonly Epic[] = [
  computeFoodPicturesAchievementsEpic,
  refreshFoodPicturesAchievementsEpic,
  computeGourmetAchievementsEpic,
  computeTrackingAchievementsEpic,
  restoreAchievementsEpic,
  computeStreakAchievementsEpic,
  loadCompletedAchievementsEpic,
  saveCompletedAchievementsEpic,
];
