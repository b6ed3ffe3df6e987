import { type AppAction, defineAction } from '../Effects';
import { readOr } from './model/readOr';
import { getStreakLength, getSumOfProfilePoints, type Streak } from './model/trackingPoints';

/** The points and the streak that the user has earned by tracking. Computed from the journal at each start. */
export interface GamificationState extends Streak {
  totalPoints: number;
}
export interface WithGamification {
  gamification: GamificationState;
}

const type = <const Name extends string>(name: Name) => `[gamification] ${name}` as const;

/** Reads the streak from the journal. */
export const setStreakLengthActionCreator = defineAction(type('SET_STREAK_LENGTH'), () => ({ payload: getStreakLength() }));
/** Reads the points from the journal. */
export const setTotalPointsActionCreator = defineAction(type('SET_TOTAL_POINTS'), () => ({ totalPoints: getSumOfProfilePoints() }));
export const addTotalPointsActionCreator = defineAction(type('ADD_TOTAL_POINTS'), (points: number) => ({ points }));
/** Doesn't change this slice. It makes `achievementsEpics` mark the achievements of a restored journal as reached. */
export const refreshTotalPointsActionCreator = defineAction(type('REFRESH_TOTAL_POINTS'), () => ({ totalPoints: getSumOfProfilePoints() }));

const initialState = (): GamificationState => ({
  ...readOr({ streak: 0, today: false }, getStreakLength),
  totalPoints: readOr(0, getSumOfProfilePoints),
});

export function gamification(state: GamificationState = initialState(), action: AppAction): GamificationState {
  if (setStreakLengthActionCreator.match(action)) {
    return { ...state, ...action.payload };
  }
  if (setTotalPointsActionCreator.match(action)) {
    return { ...state, totalPoints: action.totalPoints };
  }
  return addTotalPointsActionCreator.match(action) ? { ...state, totalPoints: state.totalPoints + action.points } : state;
}
