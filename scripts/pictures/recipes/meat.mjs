import * as baking from '../baking.mjs';
import { at, blob, fan, line, pick, shape, strew } from '../draw.mjs';
import * as food from '../foods.mjs';
import * as staples from '../staples.mjs';
import { board, bowl, cakeStand, chopsticks, cloth, fork, plate, pot, soup, table } from '../vessels.mjs';

const small = { depth: 'crumb' };

export const meat = {
  'spaghetti-bolognese': () =>
    table('#f4ead8') +
    cloth('#3f8f5a', 'checks', { x: -170, y: 70 }) +
    fork() +
    plate(
      '#fffdf8',
      '#3f8f5a',
    )(
      at(0, 0, food.noodles(198, '#f8d274', 66, 11)) +
        at(0, -4, food.sauce(124, 110, '#b93a1e')) +
        strew(22, () => shape(blob(11, 5, 0.2), '#fff3cf'), { rx: 108, ...small }) +
        fan(3, food.leaf, { radius: 28, size: 1.4 }),
    ),
  'turkey-wraps': () =>
    table('#f6c6b4') +
    cloth('#5f9a8a', 'dots', { x: 170, y: 60, turn: 12 }) +
    board('#c98f5a')(
      at(-30, -92, staples.salad(60, 40), { depth: '' }) +
        at(-20, -84, baking.wrap(), { turn: -12, size: 1.55, depth: 'thing' }) +
        at(-14, 88, baking.wrap(), { turn: 6, size: 1.55, depth: 'thing' }) +
        strew(4, food.cucumber, { x: 226, y: -120, rx: 36, size: 1.3 }),
    ),
  'beef-burger': () =>
    table('#f8d98a') +
    cakeStand('#7fb0c4')(
      at(-10, 0, staples.burger(), { size: 1.22, depth: '' }) + strew(4, food.cucumber, { x: 232, y: -20, rx: 36, ry: 8, size: 1.1 }),
    ),
  'grilled-chicken-salad': () =>
    table('#f4ead8') +
    cloth('#d9573f', 'stripes', { x: 160, y: 60, turn: 10 }) +
    fork(-318, 10, -4) +
    bowl('#3a5a78')(
      staples.salad(200) +
        strew(9, food.cherryTomato, { rx: 175, from: 0.6, size: 1.6 }) +
        strew(6, food.cucumber, { rx: 170, from: 0.6, size: 1.3 }) +
        at(0, 0, staples.grilledChicken(), { size: 1.2, turn: -14, depth: 'thing' }),
    ),
  'chicken-with-rice-and-carrots': () =>
    table('#a9cfc0') +
    cloth('#f6d36b', 'stripes', { x: -160, y: 50 }) +
    fork() +
    plate('#fffdf8')(
      at(-78, -30, food.grains(98, 140)) +
        at(74, 20, shape(blob(104, 142, 0.06, 12), '#f7dfa8')) +
        strew(7, food.chicken, { x: 74, y: 20, rx: 78, ry: 112, size: 1.45 }) +
        strew(9, food.carrot, { x: 74, y: 20, rx: 76, ry: 112, size: 1.6 }) +
        strew(8, food.parsley, { x: 66, y: 10, rx: 80, ry: 100, size: 1.2, ...small }),
    ),
  'turkey-goulash': () =>
    table('#cfd8a8') +
    cloth('#c9503a', 'dots', { x: 150, y: 80, turn: 10 }) +
    pot('#3f7f78')(
      soup('#b8431f') +
        strew(17, () => shape(blob(34, 28, 0.12, 8), '#a5602f') + shape(blob(26, 20, 0.12, 8), pick(['#d99a5c', '#e3ab70'])), {
          rx: 170,
          size: 1.2,
        }) +
        strew(16, () => food.pepper(), { rx: 170, size: 1.4 }) +
        strew(9, food.carrot, { rx: 175, size: 1.4 }),
    ),
  'meatballs-in-white-sauce': () =>
    table('#8f4f63') +
    cloth('#f3e6cc', 'checks', { x: 160, y: 50, turn: 12 }) +
    fork(-316, 10, -4) +
    plate(
      '#fffdf8',
      '#e8b04f',
    )(
      at(-96, -34, food.grains(82, 138)) +
        at(58, 12, shape(blob(124, 146, 0.06, 12), '#fbeecb')) +
        fan(6, food.meatball, { x: 58, y: 12, radius: 78, size: 1.5 }) +
        at(58, 12, food.meatball(), { size: 1.5 }) +
        strew(22, () => food.pea().replaceAll('#7cba3f', '#6d7a35').replaceAll('#a9d868', '#a5b060'), { x: 58, y: 12, rx: 104, ry: 120 }) +
        strew(9, food.parsley, { x: 50, y: 10, rx: 100, ry: 110, size: 1.2, ...small }),
    ),
  'beef-with-pak-choi': () =>
    table('#2f4f5f') +
    cloth('#e9b34f', 'plain', { x: -160, y: 60 }) +
    chopsticks() +
    bowl('#fffdf8')(
      food.noodles(208, '#fbeed0', 50, 16) +
        at(-96, -70, staples.pakChoi(), { turn: -40, size: 1.15 }) +
        at(-112, 66, staples.pakChoi(), { turn: -120, size: 1.1 }) +
        strew(18, () => staples.strip(), { x: 70, y: 10, rx: 96, ry: 120, size: 1.35 }) +
        strew(16, () => line('M-22-3L22 3', '#ee7f1d', 11), { x: 40, y: 0, rx: 140, ...small }) +
        strew(26, () => food.seed('#fff1cf'), { x: 60, rx: 110, size: 1.1, ...small }),
    ),
};
