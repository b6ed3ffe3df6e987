import { around, at, blob, fan, line, oval, pick, row, shape, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { board, bowl, cloth, mat, mug, pot, soup, spoon, table } from '../vessels.mjs';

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
  'pumpkin-soup': () =>
    table('#5b4a75') +
    cloth('#f0b27a', 'plain', { x: -160, y: 50 }) +
    spoon() +
    // in the shell of the pumpkin
    at(0, 0, around(12, oval(0, -196, 70, 66, '#ef8b2a') + line('M-6-252Q-14-226-10-204', '#fbbd74', 7)), { depth: 'thing' }) +
    bowl(
      '#e07417',
      '#f7b04f',
    )(
      soup('#ea7a14') +
        at(0, 0, food.swirl('#fff3d9', 1.5), { size: 1.5, ...small }) +
        strew(22, () => food.seed('#5f8f34'), { rx: 84, size: 2.6, ...small }),
    ),
  'courgette-soup': () =>
    table('#f6d9cf') +
    mat('#8fb87a') +
    spoon(-326, 0, -4) +
    bowl('#fffdf8')(soup('#b9cf74') + at(0, 0, food.dollop(), { size: 2.2 }) + strew(7, food.dill, { rx: 60, size: 2, ...small })) +
    row(3, food.courgette, { x: 262, y: 218, step: 50, angle: -20, size: 1.7 }),
  'parsnip-soup': () =>
    table('#3f7f9a') +
    cloth('#f2c14b', 'checks', { x: -160, y: 60 }) +
    spoon() +
    bowl('#c8573f')(
      soup('#f8eccb') + at(0, 0, food.swirl('#e5cf98', 1.2), { size: 1.5, ...small }) + strew(9, food.parsley, { rx: 70, size: 2 }),
    ) +
    row(3, () => food.carrot('#e9d29a'), { x: -262, y: 218, step: 52, angle: 16, size: 1.8 }),
  'red-lentil-soup': () =>
    table('#e9cfa0') +
    cloth('#7a3f66', 'stripes', { x: 150, y: 50, turn: 12 }) +
    spoon(-322, 0, -4) +
    mug(
      '#2f7f78',
      '#f6efe3',
    )(
      soup('#c9561f') +
        strew(26, () => shape(blob(12, 10, 0.1), pick(['#e07b3c', '#ee9350', '#d4692c'])), { rx: 150, size: 1.5, ...small }) +
        strew(7, food.parsley, { rx: 60, size: 2.6 }),
    ) +
    at(282, -196, food.citrus(), { size: 1.7 }),
  'pea-soup': () =>
    table('#f8efe0') +
    cloth('#a9c8a0', 'dots') +
    bowl('#20563f')(
      soup('#7cb03a') +
        at(-24, -18, food.dollop(), { size: 2.3 }) +
        strew(26, food.pea, { x: 44, y: 44, rx: 120, ry: 90, size: 1.7 }) +
        fan(3, () => food.leaf('#2f8a45'), { x: -18, y: -24, radius: 32, size: 1.6 }),
    ) +
    strew(9, food.pea, { x: 278, y: 208, rx: 54, ry: 40, size: 2.2 }),
  'potato-soup-with-sausages': () =>
    table('#c9dcef') +
    cloth('#d8412f', 'checks', { x: 150, y: 80, turn: 10 }) +
    pot('#f2b33d')(
      soup('#f0d79a') +
        strew(24, () => shape(blob(25, 22, 0.1, 6), pick(['#f8e3a0', '#fbedba', '#f2d57c'])), { rx: 178, size: 1.2 }) +
        strew(15, staples.sausage, { rx: 165, size: 1.75 }) +
        strew(9, food.pumpkin, { rx: 170, size: 1.1 }) +
        strew(34, food.chive, { rx: 175, size: 1.8, ...small }),
    ),
  'rice-soup-with-egg': () =>
    table('#e8b7c4') +
    mat('#fff6e6') +
    bowl('#3f5f9a')(
      soup('#f6e2a0') +
        at(0, 0, food.grains(150, 146, '#fffaf0'), { depth: '' }) +
        strew(17, () => line('M-40 4Q-12-20 12 0T42-6', pick(['#fbd964', '#fde79a']), 15), { rx: 150, size: 1.1 }) +
        strew(26, () => line('M-16-2L16 2', '#ee8a2d', 6), { rx: 160, ...small }) +
        strew(18, food.chive, { rx: 140, size: 1.9, ...small }),
    ) +
    spoon(),
  'fish-soup': () =>
    table('#2f6f8a') +
    cloth('#fffdf6', 'stripes', { x: 160, y: 60, turn: 12 }) +
    spoon(-322, 0, -4) +
    bowl('#9fd0cf')(
      soup('#fbf0d2') +
        strew(13, () => shape(blob(25, 22, 0.1, 6), pick(['#f8dc8c', '#fbe6a8'])), { rx: 175, size: 1.3 }) +
        strew(12, food.carrot, { rx: 175, size: 1.3 }) +
        strew(
          7,
          () =>
            shape(blob(46, 33, 0.12, 7), '#e9dcc0') +
            shape(blob(39, 27, 0.12, 7), '#fffdf8') +
            line('M-18-16Q-6 0-18 16M4-18Q16 0 4 18', '#e2d8c4', 4),
          {
            rx: 125,
            size: 1.35,
          },
        ) +
        strew(10, food.dill, { rx: 140, size: 1.5, ...small }),
    ),
  'beef-stew': () =>
    table('#a98f74') +
    board('#e3c49a')(
      pot('#3a3d45')(
        soup('#8f4a22') +
          strew(16, () => shape(blob(36, 30, 0.1, 7), '#5f2f18') + shape(blob(28, 22, 0.12, 7), pick(['#8a4a2a', '#7a4024'])), {
            rx: 165,
            size: 1.15,
          }) +
          strew(11, food.carrot, { rx: 175, size: 1.6 }) +
          strew(9, food.potato, { rx: 165, size: 1.3 }) +
          strew(14, food.parsley, { rx: 160, size: 1.3, ...small }),
      ),
    ),
};
