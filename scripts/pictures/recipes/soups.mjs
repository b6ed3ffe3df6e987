import { at, row, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import { bowl, cloth, pot, soup, spoon, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const soups = {
  'carrot-and-potato-soup': () =>
    table('#f8efe0') +
    cloth('#7aa65a', 'checks', { x: 150, y: 60, turn: 10 }) +
    spoon(-322, 0, -4) +
    row(3, food.carrot, { x: 262, y: 214, step: 52, angle: -24, size: 1.9 }) +
    bowl('#3f6fa8')(
      soup('#f5a244') + at(0, 0, food.swirl('#fbc47c', 1.4), { size: 1.4, ...small }) + strew(6, food.parsley, { rx: 46, size: 2.1 }),
    ),
  'chicken-noodle-soup': () =>
    table('#d3ead9') +
    cloth('#f7f3ea', 'stripes', { x: 150, y: 90, turn: 8 }) +
    pot()(
      soup('#f4c95c') +
        food.noodles(160, '#fdf3d6', 62, 8, '#f4c95c') +
        strew(11, food.carrot, { rx: 178, from: 0.6, size: 1.5 }) +
        strew(8, food.chicken, { rx: 130, size: 1.3 }) +
        strew(18, food.parsley, { rx: 165, size: 1.2, ...small }),
    ),
};
