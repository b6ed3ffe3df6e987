import { at, fan, row, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { cloth, fork, plate, table } from '../vessels.mjs';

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
};
