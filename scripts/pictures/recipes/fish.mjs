import { at, fan, row, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { bakingDish, cloth, fork, plate, spoon, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const fish = {
  'salmon-with-potatoes': () =>
    table('#31568f') +
    cloth('#e8eef2', 'stripes', { x: 170, y: 40, turn: 10 }) +
    fork(-312, 20, -3) +
    plate()(
      strew(11, food.potato, { x: -78, y: -86, rx: 88, ry: 66, size: 1.4 }) +
        row(9, food.bean, { x: 92, y: -74, step: 19, angle: 62, turn: -95, size: 1.75 }) +
        at(2, 84, food.salmon(), { turn: -8, size: 1.5 }) +
        fan(2, food.citrus, { x: 56, y: 88, radius: 26, from: 0, to: 180, size: 1.1 }) +
        strew(7, food.dill, { x: -56, y: 78, rx: 76, ry: 24, size: 1.2, ...small }),
    ),
  'cod-with-mash': () =>
    table('#d8e6c4') +
    cloth('#5f86c9', 'plain', { x: -160, y: 60 }) +
    fork() +
    plate(
      '#fffdf8',
      '#5f86c9',
    )(
      at(-74, -74, staples.mash(104, 82)) +
        at(-78, -82, staples.butter()) +
        fan(9, food.carrot, { x: 66, y: -30, radius: 62, from: 200, to: 400, size: 1.5 }) +
        at(4, 86, food.whiteFish(), { turn: -5, size: 1.45 }) +
        strew(8, food.dill, { x: 0, y: 82, rx: 100, ry: 22, size: 1.2, ...small }),
    ),
  'prawn-risotto': () =>
    table('#2f6f7a') +
    cloth('#f2d9b5', 'plain', { x: -170, y: 60 }) +
    spoon() +
    plate(
      '#fffdf8',
      '#e8a23f',
    )(
      at(0, 0, staples.creamyRice(176)) +
        strew(24, food.pea, { rx: 160, size: 1.4 }) +
        fan(5, staples.prawn, { radius: 108, from: 10, to: 370, turn: 0, size: 1.15 }) +
        at(0, 0, food.citrus(), { size: 1.2 }) +
        strew(9, food.parsley, { rx: 150, size: 1.2, ...small }),
    ),
  'fish-cakes': () =>
    table('#f4c9bd') +
    cloth('#4f8fa8', 'dots', { x: 160, y: 60, turn: 12 }) +
    fork(-316, 10, -4) +
    plate('#fffdf8')(
      [
        [-92, -62],
        [6, -104],
        [-46, 50],
      ]
        .map(([x, y]) => at(x, y, staples.patty('#d9963f'), { size: 1.35 }))
        .join('') +
        at(92, 56, food.dollop('#fdfdf2'), { size: 2 }) +
        strew(15, food.cucumber, { x: 92, y: 56, rx: 72, ry: 76, size: 1.25 }) +
        strew(9, food.dill, { x: 92, y: 56, rx: 70, size: 1.2, ...small }),
    ),
  'trout-on-root-vegetables': () =>
    table('#e6ddf0') +
    cloth('#4f7f5f', 'checks', { x: 0, y: 50, wide: 700, high: 410, turn: 5 }) +
    bakingDish('#59636f')(
      row(13, food.potato, { y: -140, step: 46, size: 2 }) +
        row(13, food.carrot, { y: -70, step: 46, size: 2 }) +
        row(13, () => food.carrot('#eed9a4'), { y: 0, step: 46, size: 2 }) +
        row(13, food.carrot, { y: 72, step: 46, size: 2 }) +
        row(13, food.potato, { y: 142, step: 46, size: 2 }) +
        at(-30, -62, food.whiteFish(), { turn: -5, size: 1.5, depth: 'thing' }) +
        at(30, 66, food.whiteFish(), { turn: -3, size: 1.5, depth: 'thing' }) +
        strew(12, food.dill, { y: 0, rx: 150, ry: 90, size: 1.3, ...small }),
    ),
};
