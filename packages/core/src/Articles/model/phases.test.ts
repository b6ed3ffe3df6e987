import { localDatabase } from '@kelvo/database';

import { emptyDatabase } from '../../../../database/src/testing/emptyDatabase';
import { getActualCurrentPhase, isActionRequired } from './phases';

const begun = { started: '2026-01-05', modulePhases: [1, 2] };

test('returns the first past week that the user has not begun, and otherwise the current week', () => {
  const waiting = { modulePhases: [3] };
  const current = { modulePhases: [9] };
  expect(getActualCurrentPhase({ past: [begun, waiting, { modulePhases: [4] }], current })).toBe(waiting);
  expect(getActualCurrentPhase({ past: [begun], current })).toBe(current);
  expect(getActualCurrentPhase(undefined)).toBeNull();
});

test('action is required when only the phase that ends the week is left', async () => {
  await emptyDatabase();
  const state = { past: [], current: begun, hiddenArticles: [13] };
  const read = (id: number, progress: number) =>
    localDatabase.write(() => localDatabase.create('Article', { id, progress, online: true }, 'all'));
  expect(isActionRequired(state)).toBe(false);
  localDatabase.write(() => {
    localDatabase.create('Phase', { id: 1, title: 'Wissen', articles: [11, 13], online: true });
    localDatabase.create('Phase', { id: 2, title: 'Abschluss', articles: [12], online: true, terminator: true });
  });
  read(11, 0.5);
  read(12, 0);
  expect(isActionRequired(state)).toBe(false);
  read(11, 1);
  expect(isActionRequired(state)).toBe(true);
  read(12, 1);
  expect(isActionRequired(state)).toBe(false);
});
