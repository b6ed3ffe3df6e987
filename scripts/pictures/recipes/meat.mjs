import * as baking from '../baking.mjs';
import { at, blob, fan, shape, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { board, cloth, fork, plate, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const meat = {
  'spaghetti-bolognese': () =>
    table('#f4ead8') +
    cloth('#3f8f5a', 'checks', { x: -170, y: 70 }) +
    fork() +
    plate(
      '#fffdf8',
      '#3f8f5a',
    )(
      at(0, 0, food.noodles(198, '#f8d274', 66, 11)) +
        at(0, -4, food.sauce(124, 110, '#b93a1e')) +
        strew(22, () => shape(blob(11, 5, 0.2), '#fff3cf'), { rx: 108, ...small }) +
        fan(3, food.leaf, { radius: 28, size: 1.4 }),
    ),
  'turkey-wraps': () =>
    table('#f6c6b4') +
    cloth('#5f9a8a', 'dots', { x: 170, y: 60, turn: 12 }) +
    board('#c98f5a')(
      at(-30, -92, staples.salad(60, 40), { depth: '' }) +
        at(-20, -84, baking.wrap(), { turn: -12, size: 1.55, depth: 'thing' }) +
        at(-14, 88, baking.wrap(), { turn: 6, size: 1.55, depth: 'thing' }) +
        strew(4, food.cucumber, { x: 226, y: -120, rx: 36, size: 1.3 }),
    ),
};
