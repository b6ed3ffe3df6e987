// Runs in the browser: computes the monthly overview of heartburn and reflux, in a journal of 50,000 entries.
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

let month: Date[];

const bench = {
  async prepare() {
    await fillJournal(save);
    getDataToDisplay([new Date(begin)]); // the app also shows a single day first
  },
  /** Saves an entry before each measurement, because the app computes the overview again after each save. */
  change(turn: number) {
    localDatabase.write(() => save(turn * 1000));
    month = getDays('monthly', new Date(2022, turn, 15, 4));
  },
  work() {
    const points = [...getTrackingDataToDisplay('heartburnAndRefluxOverview', month).lineData, ...getDataToDisplay(month)];
    if (points.length !== 2 * month.length) {
      throw new Error('Some days of the month are missing.');
    }
  },
};
Object.assign(globalThis, { bench });
