import { map } from 'rxjs';

import { type AppEpic, defineAction, on } from '.';
import { startStore } from './testing';

const save = defineAction('save', (text: string) => ({ text }));
const saved = defineAction('saved', (text: string) => ({ text }));
const noticed = defineAction('noticed');

test('an epic that fails goes on with the next action, and so do the others', () => {
  const faulty: AppEpic = (actions) =>
    actions.pipe(
      on(save),
      map(({ text }) => {
        if (text === 'bad') {
          throw new Error('a fault');
        }
        return saved(text);
      }),
    );
  const other: AppEpic = (actions) =>
    actions.pipe(
      on(save),
      map(() => noticed()),
    );
  const { dispatch, seen } = startStore(() => null, [faulty, other]);
  ['bad', 'good'].forEach((text) => dispatch(save(text)));
  expect(seen).toContainEqual(saved('good'));
  expect(seen.filter(noticed.match)).toHaveLength(2);
});
