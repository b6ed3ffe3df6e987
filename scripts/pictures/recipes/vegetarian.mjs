import { at, blob, dot, fan, line, pick, row, shape, strew, times } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { bakingDish, bowl, chopsticks, cloth, fork, mat, pan, plate, soup, spoon, table } from '../vessels.mjs';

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
  'roast-vegetables-with-feta': () =>
    table('#f2d9b5') +
    cloth('#7aa65a', 'plain', { x: 0, y: 60, wide: 700, high: 420, turn: 4 }) +
    bakingDish()(
      dot(0, 0, 330, '#b5601f') +
        strew(60, () => pick([food.potato, food.potato, food.carrot, food.courgette, food.pumpkin, food.pepper])(), {
          rx: 300,
          ry: 195,
          size: 1.6,
        }) +
        strew(26, food.feta, { rx: 250, ry: 150, size: 1.2 }) +
        strew(12, food.dill, { rx: 240, ry: 140, size: 1.1, ...small }),
    ),
  shakshuka: () =>
    table('#9fd0cf') +
    cloth('#fff4dc', 'checks', { x: -170, y: 50, turn: -18 }) +
    pan('#2d2f36')(
      dot(0, 0, 220, '#c93a1c') +
        food.sauce(205, 205, '#d5451f') +
        strew(9, () => food.pepper(), { rx: 180, size: 1.3 }) +
        fan(4, food.friedEgg, { radius: 106, from: 20, to: 380, size: 1.15 }) +
        strew(22, food.parsley, { rx: 180, size: 1.2, ...small }),
    ),
  'polenta-with-mushrooms': () =>
    table('#4f7a63') +
    cloth('#f3e6cc', 'checks', { x: 160, y: 50, turn: 12 }) +
    fork(-316, 10, -4) +
    plate()(
      fan(3, staples.polenta, { x: -6, y: -16, radius: 88, from: 150, to: 310, turn: 90, size: 1.5 }) +
        strew(9, food.mushroom, { x: 58, y: 84, rx: 96, ry: 58, size: 1.4 }) +
        strew(10, food.parsley, { x: 40, y: 70, rx: 110, ry: 70, size: 1.2, ...small }),
    ),
  'potato-gratin': () =>
    table('#b9cfe0') +
    cloth('#fff6ea', 'checks', { x: 0, y: 50, wide: 700, high: 410, turn: -5 }) +
    bakingDish('#f2c14b')(
      dot(0, 0, 330, '#f6d98c') +
        times(4, (index) => row(15, food.potato, { y: -140 + index * 92, step: 40, size: 2.1 })) +
        staples.meltedCheese(270, 170) +
        strew(14, () => food.chive(), { rx: 240, ry: 140, size: 1.8, ...small }),
    ),
  'courgette-noodles': () =>
    table('#f7d3c0') +
    cloth('#fffaf0', 'stripes', { x: -170, y: 40, turn: 14 }) +
    pan('#46505c')(
      dot(0, 0, 220, '#8aa84a') +
        staples.courgetteNoodles(205) +
        food.noodles(190, '#f8d98a', 12, 9, 'none') +
        strew(10, food.cherryTomato, { rx: 165, size: 1.6 }) +
        strew(9, food.olive, { rx: 165, size: 1.5 }) +
        strew(12, food.feta, { rx: 150 }) +
        fan(3, food.leaf, { radius: 28, size: 1.4 }),
    ),
  'stuffed-aubergines': () =>
    table('#f3dfc3') +
    cloth('#7d5a9c', 'stripes', { x: 0, y: 50, wide: 700, high: 410, turn: 5 }) +
    bakingDish('#3f8f8a')(
      dot(0, 0, 330, '#e0a860') +
        [-88, 88]
          .flatMap((y) =>
            [-138, 138].map(
              (x) =>
                at(x, y, staples.aubergineHalf(), { size: 1.02, turn: x < 0 ? 3 : 183 }).replace('scale(1.02)', 'scale(1.02 1.35)') +
                strew(17, staples.lentil, { x, y, rx: 84, ry: 38, size: 1.5, ...small }) +
                strew(4, food.cherryTomato, { x, y, rx: 74, ry: 22, size: 1.2 }) +
                strew(6, food.feta, { x, y, rx: 82, ry: 30, size: 1.1 }) +
                strew(4, food.parsley, { x, y, rx: 80, ry: 28, ...small }),
            ),
          )
          .join(''),
    ),
  'sweet-potatoes-with-beans': () =>
    table('#31568f') +
    cloth('#f2b33d', 'dots', { x: 150, y: 40, turn: 12 }) +
    plate('#f6efe3')(
      [-78, 82]
        .map(
          (y, index) =>
            at(0, y, staples.sweetPotatoHalf(), { size: 1.5, turn: index ? 4 : -6, depth: 'thing' }) +
            strew(14, () => staples.kidneyBean(pick(['#a32d2a', '#8a2430'])), { y, rx: 104, ry: 30, size: 1.25 }) +
            at(10, y, food.dollop(), { size: 0.9 }) +
            strew(6, food.parsley, { y, rx: 100, ry: 30, size: 1.1, ...small }),
        )
        .join(''),
    ),
  'chickpea-curry': () =>
    table('#e9dcf0') +
    cloth('#e8883a', 'dots', { x: 150, y: 70, turn: 10 }) +
    spoon(-322, 0, -4) +
    bowl('#7a3f66')(
      soup('#e79a26') +
        at(-112, -60, food.grains(150, 175)) +
        strew(26, staples.chickpea, { x: 70, y: 60, rx: 130, ry: 120, size: 1.6 }) +
        strew(7, staples.sweetPotato, { x: 90, y: 30, rx: 110, ry: 130, size: 1.3 }) +
        strew(9, () => food.leaf(), { x: 60, y: 40, rx: 130, size: 1 }),
    ),
  'potatoes-with-herb-quark': () =>
    table('#f2efe4') +
    cloth('#3f6fa8', 'checks', { x: 170, y: 60, turn: 12 }) +
    fork(-316, 10, -4) +
    plate(
      '#dfeaf4',
      '#3f6fa8',
    )(
      strew(9, food.potato, { x: -72, y: -40, rx: 92, ry: 110, size: 2.1 }) +
        at(84, 34, shape(blob(92, 88, 0.08), '#fffdf6') + line('M-50 10C-44-50 50-54 52-4C52 34-6 36-8 8', '#e9e4d4', 9), {
          depth: 'piece',
        }) +
        at(84, 34, food.swirl('#d9a520', 0.5), { size: 0.62, ...small }) +
        strew(22, food.chive, { x: 84, y: 34, rx: 76, size: 1.7, ...small }) +
        row(4, food.radish, { x: 78, y: -104, step: 40, angle: 24, size: 1.6 }),
    ),
  'fried-rice-with-egg': () =>
    table('#d8412f') +
    mat('#f2c14b') +
    chopsticks(-322, 0, -8) +
    bowl('#22313f')(
      food.grains(212, 212, '#f7dca0') +
        strew(16, food.scrambledEgg, { rx: 165, size: 1.2 }) +
        strew(26, () => line('M-22-3L22 3', '#ee7f1d', 12), { rx: 170, size: 1.05, ...small }) +
        strew(12, () => shape(blob(26, 17, 0.2), pick(['#cfe39a', '#e6f0c0', '#b5d478'])), { rx: 170, size: 1.1 }) +
        strew(22, () => line('M-10-3L10 3', '#4f9f3f', 10), { rx: 165, ...small }),
    ),
  'pasta-with-pumpkin-sauce': () =>
    table('#5f8fa3') +
    cloth('#fdf0d8', 'plain', { x: -160, y: 50 }) +
    fork() +
    plate('#fffdf8')(
      at(0, 0, shape(blob(172, 166, 0.06, 12), '#f0952c')) +
        strew(34, food.penne, { rx: 140, size: 1.55 }) +
        strew(9, () => shape(blob(44, 26, 0.2), '#f5a23c', 'opacity=".9"'), { rx: 120, ...small }) +
        strew(12, food.parsley, { rx: 120, size: 1.5, ...small }),
    ),
  'spinach-with-potatoes-and-egg': () =>
    table('#f9e08a') +
    cloth('#fffdf6', 'checks', { x: 160, y: 60, turn: 12 }) +
    fork(-316, 10, -4) +
    plate('#fffdf8')(
      at(76, -56, shape(blob(108, 92, 0.1, 12), '#2f6d35')) +
        strew(24, () => food.leaf(pick(['#2f7d3a', '#3f8f45', '#256a32'])), { x: 76, y: -56, rx: 88, ry: 72, size: 1.25 }) +
        strew(8, food.potato, { x: -86, y: -46, rx: 66, ry: 84, size: 1.7 }) +
        fan(4, food.egg, { x: 16, y: 64, radius: 62, from: 20, to: 160, turn: 0, size: 1.7 }),
    ),
};
