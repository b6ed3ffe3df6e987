import { fan, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { bowl, chopsticks, cloth, fork, mat, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const vegetarian = {
  'tofu-rice-bowl': () =>
    table('#f6c9a8') +
    mat('#c98a58') +
    chopsticks() +
    bowl('#2f7f78')(
      food.grains(212, 212) +
        fan(9, food.cucumber, { radius: 142, from: 190, to: 285, size: 1.45 }) +
        fan(9, food.carrot, { radius: 140, from: 95, to: 180, size: 1.65 }) +
        strew(13, food.tofu, { x: 96, y: -84, rx: 80, ry: 70, turn: 30, size: 1.4 }) +
        strew(8, food.broccoli, { x: 104, y: 98, rx: 64, ry: 58, size: 1.25 }) +
        strew(30, () => food.seed('#fff1cf'), { x: 60, y: -60, rx: 110, size: 0.9, ...small }),
    ),
  'quinoa-salad': () =>
    table('#bcd7e8') +
    cloth('#e9839b', 'plain', { x: -160, y: 40 }) +
    fork() +
    bowl('#e4b23f')(
      staples.quinoa() +
        strew(10, staples.rocket, { x: -80, y: 90, rx: 100, size: 1.6 }) +
        fan(7, staples.beetroot, { radius: 132, from: 180, to: 290, size: 1.7 }) +
        strew(9, food.cucumber, { x: 110, y: 50, rx: 84, ry: 100, size: 1.3 }) +
        strew(14, food.feta, { x: -10, y: -10, rx: 90, size: 1.4 }),
    ),
};
