// Runs in the browser: saves a meal with a photo in a journal of 50,000 entries, 30 per day.
import { combineReducers } from 'redux';

import { accountRestoration } from '../../../packages/core/src/Account/restorationSlice';
import { achievementsEpics } from '../../../packages/core/src/Dashboard/achievementsEpics';
import { dashboard } from '../../../packages/core/src/Dashboard/dashboardSlice';
import { gamificationEpics } from '../../../packages/core/src/Dashboard/gamificationEpics';
import { gamification } from '../../../packages/core/src/Dashboard/gamificationSlice';
import { insightsEpics } from '../../../packages/core/src/Dashboard/insightsEpics';
import { notifications } from '../../../packages/core/src/Dashboard/notificationsSlice';
import { saveTrackingDataSuccessActionCreator } from '../../../packages/core/src/Effects';
import { startStore } from '../../../packages/core/src/Effects/testing';
import { localDatabase, TrackingData } from '../../../packages/database/src';
import { fillJournal } from '../browser/fillJournal';

const aDay = 30;
const types = ['food', 'pain', 'bloating', 'mood', 'stress', 'water'];

function save(number: number): TrackingData {
  const trackingType = types[number % types.length] ?? '';
  const timestamptracking = new Date(Date.now() - (number * 86_400_000) / aDay);
  const mealItems = trackingType === 'food' ? [{ realmIdString: `meal ${number}`, imagePath: number % 1000 ? null : 'a.jpg' }] : [];
  const entry = Object.assign(new TrackingData(trackingType), { value: (number % 5) * 25, timestamptracking, mealItems });
  localDatabase.create('TrackingData', { ...entry }, 'all');
  return entry as TrackingData;
}

let store: ReturnType<typeof startDashboard>;
let saved: TrackingData[];

function startDashboard() {
  const slices = combineReducers({ dashboard, gamification, notifications, accountRestoration });
  return startStore(slices, [...insightsEpics, ...gamificationEpics, ...achievementsEpics], {
    getStressData: async () => ({ data: [] }),
    getStoolTypeData: async () => ({ data: {} }),
  });
}

const bench = {
  async prepare() {
    await fillJournal(save);
    store = startDashboard();
  },
  change() {
    saved = localDatabase.write(() => [save(0)]);
  },
  work() {
    store.dispatch(saveTrackingDataSuccessActionCreator(saved));
  },
};
Object.assign(globalThis, { bench });
