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

/** There is nothing above a life goal. */
const isOpen = ({ notifications }: WithNotifications, lifeGoal: string) => !notifications.completedAchievements.includes(lifeGoal);

const hasPhoto = ({ imagePath }: { imagePath?: string | null }) => !!imagePath;

function computeFoodPicturesAchievementsHelper(reached: readonly string[]): string[] {
  // Favourites have photos, too, so there are never more in the journal. That is quickly counted, and mostly enough to know.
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

/** All that a restored journal has earned, before the others find it one by one and announce it. */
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

/** A write that fails is repeated with the next achievement; meanwhile the slice has them. */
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
