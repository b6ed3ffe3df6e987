import * as baking from '../baking.mjs';
import { at, blob, fan, line, oval, pick, row, shape, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import { board, cloth, fork, pan, plate, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const bread = {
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
  'scrambled-eggs-on-toast': () =>
    table('#bcd3ee') +
    cloth('#f28a6a', 'checks', { x: -160, y: 50 }) +
    fork() +
    plate('#fffdf8')(
      at(0, 0, food.toast(), { turn: -7, size: 2.25 }) +
        strew(26, food.scrambledEgg, { y: 2, rx: 112, ry: 106, size: 1.35 }) +
        strew(26, food.chive, { rx: 110, size: 1.9, ...small }),
    ),
  'raspberry-pancakes': () =>
    table('#fbe7b8') +
    cloth('#e9839b', 'dots', { x: 150, y: -40, turn: 10 }) +
    fork(-318, 30, -5) +
    plate(
      '#fffdf8',
      '#f2a7b6',
    )(
      [
        [10, 18, 1.62],
        [-10, 4, 1.58],
        [4, -10, 1.52],
      ]
        .map(([x, y, size]) => at(x, y, food.pancake(), { size }))
        .join('') +
        at(0, -4, shape(blob(138, 112, 0.2), '#a9531a', 'opacity=".85"') + oval(-60, -50, 30, 12, '#f3c58a', 'opacity=".7"'), small) +
        at(0, -8, food.dollop(), { size: 2.1 }) +
        strew(14, food.raspberry, { y: -6, rx: 104, ry: 86, size: 1.75 }),
    ),
  'peanut-butter-toast': () =>
    table('#4f6fa0') +
    cloth('#f6d36b', 'plain', { x: 160, y: 40, turn: 12 }) +
    board('#e3b98a')(
      [
        [-150, -6, -8],
        [150, 8, 7],
      ]
        .map(
          ([x, y, turn]) =>
            at(x, y, food.toast(), { turn, size: 1.9 }) +
            at(x, y, shape(blob(112, 112, 0.08), '#b9763a') + line('M-70-30Q0-70 66-26M-60 20Q10-14 70 26', '#d9995c', 12), {
              turn,
              ...small,
            }) +
            [-44, 44].map((down) => row(3, food.banana, { x, y: y + down, step: 62, angle: turn, size: 1.5 })).join(''),
        )
        .join(''),
    ),
  'tofu-scramble': () =>
    table('#f4c3b0') +
    cloth('#5a8f6a', 'stripes', { x: 170, y: 70, turn: 12 }) +
    pan('#2d2f36')(
      shape(blob(214), '#5a4a3a') +
        strew(42, () => shape(blob(29, 23, 0.2, 8), pick(['#f7d774', '#fbe6a4', '#f2c84f'])), { rx: 178, size: 1.2 }) +
        strew(17, () => food.pepper(), { rx: 160, size: 1.15 }) +
        strew(28, () => line('M-11-3L11 3', pick(['#4f9f3f', '#6db554']), 11), { rx: 165, size: 1.1, ...small }),
    ),
  'corn-cakes-with-cucumber': () =>
    table('#f1ece2') +
    cloth('#7fb58a', 'dots', { x: 0, y: 20, wide: 680, high: 470, turn: -5 }) +
    [
      [-170, -112],
      [170, -104],
      [-166, 112],
      [172, 118],
    ]
      .map(
        ([x, y]) =>
          at(x, y, baking.cornCake(), { size: 1.12, depth: 'thing' }) +
          at(x, y, shape(blob(82, 78, 0.08), '#fffdf5'), small) +
          fan(5, food.cucumber, { x, y, radius: 40, size: 1.15 }) +
          strew(3, food.dill, { x, y, rx: 34, size: 1.1, ...small }),
      )
      .join(''),
  'potato-omelette': () =>
    table('#c8573f') +
    cloth('#fff4dc', 'stripes', { x: -150, y: 60 }) +
    fork() +
    plate(
      '#fffdf8',
      '#3f6fa8',
    )(
      at(0, 0, shape(blob(184, 180, 0.02, 14), '#d99a2c') + shape(blob(172, 168, 0.02, 14), '#f6c648') + food.browned(26, 130, 130), {
        depth: 'thing',
      }) +
        strew(20, food.potato, { rx: 140, size: 1.2, ...small }) +
        strew(18, food.chive, { rx: 140, size: 1.9, ...small }) +
        // a wedge is cut out
        shape('M0 0L196-70L150 120Z', '#fffdf8') +
        line('M198-72L2 0L150 118', '#b9781f', 9),
    ),
};
