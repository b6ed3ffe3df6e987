import * as baking from '../baking.mjs';
import { at, dot, fan, oval, pick, row, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import { bowl, cloth, glass, jar, mat, soup, spoon, table } from '../vessels.mjs';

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
  'strawberry-chia-pudding': () =>
    table('#f9d5dc') +
    glass(
      [
        ['#d93a55', 0.16],
        ['#f8eee0', 0.42, strew(90, () => dot(0, 0, 3.6, '#5a4a45'), { rx: 110, ry: 66, depth: '' })],
        ['#e8506b', 0.17],
        ['#fffaf2', 0.22],
      ],
      strew(8, food.strawberry, { y: -178, rx: 72, ry: 24, turn: 40, size: 1.7 }) +
        at(70, -226, food.leaf('#4fa34a'), { turn: 40, size: 1.2 }),
    ) +
    at(-212, 188, food.strawberry(), { turn: -70, size: 2.3 }) +
    at(-150, 228, food.strawberry(), { turn: 30, size: 2 }) +
    at(206, 216, food.strawberry(), { turn: 76, size: 2.2 }),
  'yoghurt-with-kiwi': () =>
    table('#f6d36b') +
    cloth('#6fb5a8', 'plain', { x: -170, y: 50 }) +
    spoon() +
    bowl('#4f8fc0')(
      baking.yoghurt() +
        fan(5, food.kiwi, { radius: 128, from: 150, to: 270, size: 1.75 }) +
        strew(12, food.raspberry, { x: 104, y: 40, rx: 74, ry: 96, size: 1.6 }) +
        strew(24, food.crumble, { x: -40, y: 110, rx: 96, ry: 54, size: 1.1, ...small }),
    ),
  'rice-porridge-with-papaya': () =>
    table('#3f7f78') +
    cloth('#f9d9a0', 'dots', { x: 150, y: 60, turn: 12 }) +
    spoon(-322, 0, -4) +
    bowl(
      '#f2a7b6',
      '#fffaf0',
    )(
      soup('#fdf4e0') +
        strew(60, () => oval(0, 0, 13, 9, pick(['#fffaf0', '#f6e8cc'])), { rx: 200, ...small }) +
        row(7, food.papaya, { x: -6, y: 4, step: 42, turn: -90, size: 2.2 }),
    ) +
    at(268, -178, food.papayaHalf(), { turn: 24, size: 1.15, depth: 'thing' }),
  'millet-porridge-with-raspberries': () =>
    table('#efe3f4') +
    mat('#b98bc4') +
    spoon() +
    bowl('#8a5aa0')(
      food.grains(212, 212, '#f7cf5c', 2, 9) +
        strew(24, food.raspberry, { x: -34, y: 34, rx: 108, ry: 96, size: 1.8 }) +
        strew(16, () => food.seed('#5f8f34'), { x: 96, y: -96, rx: 62, size: 2, ...small }),
    ),
};
