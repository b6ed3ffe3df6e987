import * as baking from '../baking.mjs';
import { at, blob, dot, fan, line, oval, row, shape, strew, times } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { bakingDish, board, bowl, cakeStand, cloth, glass, plate, spoon, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const sweets = {
  'chocolate-muffins': () =>
    table('#bfe0dc') +
    cloth('#f4b8a6', 'dots', { x: 130, y: 70, turn: 10 }) +
    bakingDish(
      '#59636f',
      '#6d7884',
    )(
      [-172, 0, 172]
        .flatMap((x) =>
          [-88, 88].map(
            (y) =>
              dot(x, y, 84, '#3f4853') +
              at(x, y, food.muffin(), { size: 1.24, depth: 'thing' }) +
              at(x - 4, y - 8, food.raspberry(), { size: 1.6 }),
          ),
        )
        .join(''),
    ),
  'lemon-cake': () =>
    table('#cfe3f3') +
    cakeStand('#f2a7b6')(
      at(0, -126, baking.cakeSlice({ sponge: '#f6d272', cream: '#f6d272' }), { size: 1.35, depth: 'thing' }) +
        at(70, -176, food.citrus(), { size: 1.1 }) +
        at(238, -34, food.citrus(), { size: 1.3 }),
    ),
  'banana-bread': () =>
    table('#e9a48a') +
    cloth('#f2c14b', 'stripes', { x: 170, y: 60, turn: 14 }) +
    board('#d9a066')(
      at(-66, -66, baking.loaf() + `<g transform="translate(0 -6) scale(1.25)">${baking.bananaHalf()}</g>`, {
        size: 1.3,
        turn: -6,
        depth: 'thing',
      }) +
        at(136, 84, baking.loafSlice(), { size: 1.3, turn: 12, depth: 'thing' }) +
        at(-30, 118, baking.loafSlice(), { size: 1.3, turn: -8, depth: 'thing' }) +
        strew(5, food.walnut, { x: -214, y: 130, rx: 46, ry: 40, size: 1.7 }),
    ),
  'oat-biscuits': () =>
    table('#7a9fb8') +
    cloth('#fff6ea', 'plain', { x: 0, y: 10, wide: 660, high: 470, turn: -3 }) +
    [-180, 0, 180]
      .map((x) => [-110, 84].map((y) => at(x + y * 0.1, y, baking.biscuit(), { size: 1.62, depth: 'thing' })).join(''))
      .join(''),
  'rice-pudding-with-cherries': () =>
    table('#c9b8dc') +
    cloth('#fff4dc', 'dots', { x: 150, y: 70, turn: 10 }) +
    spoon(-322, 0, -4) +
    bowl('#c8434f')(
      staples.creamyRice(212, 212, '#f9ecd2') +
        at(-14, -14, shape(blob(96, 84, 0.14), '#a3152f', 'opacity=".85"'), small) +
        strew(13, baking.cherry, { x: -14, y: -14, rx: 78, ry: 66, size: 1.6 }) +
        at(110, 110, baking.cinnamon(), { turn: -40, size: 1.1 }),
    ),
  'apple-crumble': () =>
    table('#8fb5a0') +
    cloth('#fff6ea', 'stripes', { x: 0, y: 40, wide: 720, high: 400, turn: -5 }) +
    bakingDish('#c8432f')(
      dot(0, 0, 330, '#b5702a') +
        times(3, (index) => row(12, food.apple, { x: -10, y: -120 + index * 118, step: 50, turn: 78, size: 1.75 })) +
        strew(150, food.crumble, { x: 40, rx: 260, ry: 165, size: 1.35, ...small }) +
        at(-120, 10, shape(blob(72, 68, 0.06), '#fffaf0') + line('M-34-20Q0-46 36-18M-40 8Q-4-14 30 14', '#eee0c8', 7), {
          depth: 'thing',
        }),
    ),
  'raspberry-quark': () =>
    table('#f6d9a0') +
    glass(
      [
        ['#c81f4b', 0.2],
        ['#fffaf2', 0.24],
        ['#d8365f', 0.16],
        ['#fffaf2', 0.36],
      ],
      strew(9, food.raspberry, { y: -176, rx: 72, ry: 24, size: 2.1 }) + at(74, -216, food.leaf('#4fa34a'), { turn: 50, size: 1.1 }),
    ) +
    strew(4, food.raspberry, { x: -216, y: 212, rx: 56, ry: 18, size: 2.3 }) +
    strew(3, food.raspberry, { x: 216, y: 216, rx: 46, ry: 16, size: 2.3 }),
  'polenta-pudding-with-strawberry-sauce': () =>
    table('#bfe3ee') +
    cloth('#e4574e', 'checks', { x: -160, y: 50 }) +
    spoon() +
    plate(
      '#fffdf8',
      '#f0a0a8',
    )(
      at(0, 0, shape(blob(168, 162, 0.08, 12), '#e0354b') + oval(-70, -90, 44, 18, '#f58a94', 'opacity=".8"'), small) +
        at(0, 0, dot(0, 0, 112, '#f0bf3f') + dot(0, -6, 98, '#fbd968') + dot(0, -10, 70, '#fde697'), { depth: 'thing' }) +
        fan(3, food.strawberry, { radius: 30, turn: 90, size: 1.6 }),
    ),
};
