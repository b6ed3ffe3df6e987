import * as baking from '../baking.mjs';
import { at, blob, fan, oval, pick, row, shape, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import { board, bowl, cloth, jar, pan, soup, spoon, table } from '../vessels.mjs';

const small = { depth: 'crumb' };
const oats = (count, reach) => strew(count, () => oval(0, 0, 11, 8, pick(['#fdf0d2', '#ecd2a0', '#f8e3b6'])), { ...reach, ...small });

export const breakfast = {
  'banana-porridge': () =>
    table('#cfe3f3') +
    cloth('#5f86c9', 'stripes') +
    spoon() +
    bowl()(
      soup('#f5e2bd') +
        oats(90, { rx: 200 }) +
        fan(13, food.banana, { radius: 118, size: 2 }) +
        at(0, 0, baking.cinnamon(), { turn: -35, size: 1.15 }),
    ),
  'overnight-oats': () =>
    table('#d6e8d0') +
    jar(
      [
        ['#f3dfb6', 0.5, oats(50, { rx: 130, ry: 76 })],
        ['#fffaf2', 0.28],
      ],
      strew(13, food.blueberry, { y: -106, rx: 98, ry: 26, size: 1.7 }) + at(40, -142, food.leaf('#4fa34a'), { turn: 50, size: 1.2 }),
    ) +
    strew(5, food.blueberry, { x: -230, y: 214, rx: 56, ry: 16, size: 1.9 }) +
    strew(4, food.blueberry, { x: 236, y: 216, rx: 50, ry: 14, size: 1.9 }),
  'spinach-omelette': () =>
    table('#f3e3c4') +
    cloth('#d9573f', 'checks', { x: -190, y: -60, turn: 12 }) +
    pan()(
      at(0, 0, shape(blob(200, 194, 0.03, 14), '#f9cf58') + food.browned(12, 130, 130)) +
        strew(16, () => food.leaf(pick(['#2f7d3a', '#43964a'])), { rx: 150, size: 1.35 }) +
        strew(11, food.cherryTomato, { rx: 150, size: 1.5 }) +
        strew(16, food.feta, { rx: 160 }),
    ),
  'egg-and-radish-bread': () =>
    table('#dcefe0') +
    cloth('#f2c14b', 'plain', { x: 180, y: 60, turn: 16 }) +
    board()(
      at(-148, 0, food.toast(), { turn: -8, size: 1.85 }) +
        at(148, 10, food.toast(), { turn: 6, size: 1.85 }) +
        at(-148, 4, food.lettuce(), { turn: -8, size: 2.7 }) +
        fan(4, food.egg, { x: -148, y: 6, radius: 50, from: 45, to: 405, size: 1.3 }) +
        at(148, 16, shape(blob(104, 104, 0.08), '#fffdf5'), small) +
        [-56, 0, 56].map((y) => row(4, food.radish, { x: 148, y: 18 + y, step: 42, size: 1.5 })).join('') +
        strew(34, food.chive, { rx: 240, ry: 90, size: 1.3, ...small }),
    ),
};
