// Runs in the browser: the month of heartburn and reflux, in a journal of 50,000 entries.
import { getTrackingDataToDisplay } from '../../../packages/core/src/Overviews/model/overviewData';
import { getDays } from '../../../packages/core/src/Overviews/model/periods';
import { getDataToDisplay } from '../../../packages/core/src/Overviews/model/symptomLevels';
import { localDatabase, TrackingData } from '../../../packages/database/src';
import { entries, fillJournal } from '../browser/fillJournal';

const days = 1500;
const types = ['heartburn', 'reflux', 'bloating', 'pain', 'mood', 'stress', 'water'];
const begin = new Date(2022, 0, 1, 4).getTime();

function save(number: number): void {
  const timestamptracking = new Date(begin + (number * days * 86_400_000) / entries);
  const values = { ...new TrackingData(types[number % types.length] ?? ''), value: (number % 5) * 25, timestamptracking };
  localDatabase.create('TrackingData', values, 'all');
}

/** Each time after a save, as in the app. */
async function measure(): Promise<number[]> {
  await fillJournal(save);
  getDataToDisplay([new Date(begin)]); // the journal opens with a day
  return Array.from({ length: 40 }, (_, turn) => {
    localDatabase.write(() => save(turn * 1000));
    const month = getDays('monthly', new Date(2022, turn, 15, 4));
    const start = performance.now();
    const points = [...getTrackingDataToDisplay('heartburnAndRefluxOverview', month).lineData, ...getDataToDisplay(month)];
    const time = performance.now() - start;
    if (points.length !== 2 * month.length) {
      throw new Error('Some days of the month are missing.');
    }
    return time;
  });
}

Object.assign(globalThis, { measure });
