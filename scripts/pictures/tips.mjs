// The small pictures of the tips. Each shows only one thing, so that it can be recognised at a glance.
import { at, box, dot, ink, line, oval, row, shape, stand, strew, times } from './draw.mjs';
import * as food from './foods.mjs';
import * as m from './motifs.mjs';
import * as things from './things.mjs';
import { cloth, fork, plate, table } from './vessels.mjs';

const metal = '#c3ccd3';
const knife = () => line('M0 30V180', metal, 14) + shape('M-12-130C16-110 18-20 12 34H-10Z', metal);

export const tips = {
  'phone-away': () =>
    m.backdrop('#cfe3f3', '#eaf4fb') +
    m.floor('#a9cbe2', 170) +
    stand(-150, 60, things.crossedOut(stand(0, 0, things.phone(), 2.3), 140), 1) +
    stand(190, 220, things.bowlOfFood('#f2b33d'), 1.7),
  'cutlery-down': () =>
    table('#f3e3c4') +
    cloth('#5fa88f', 'plain', { x: 0, y: 0, wide: 700, high: 520, turn: 0 }) +
    plate()(
      strew(5, food.potato, { x: -70, y: -50, rx: 70, ry: 50, size: 1.5 }) +
        row(5, food.bean, { x: 60, y: -60, step: 22, angle: 62, turn: -95, size: 1.6 }),
    ) +
    fork(70, 60, 62) +
    at(-60, 70, knife(), { turn: -64, size: 1.15 }),
  'half-a-plate': () =>
    table('#dcefe0') +
    cloth('#f2b7c4', 'dots', { x: 0, y: 0, wide: 620, high: 500, turn: 5 }) +
    fork() +
    plate()(
      strew(9, food.penne, { x: -86, y: 0, rx: 70, ry: 120, size: 1.6 }) +
        strew(5, food.cherryTomato, { x: -80, y: 0, rx: 60, ry: 110, size: 1.5 }) +
        strew(4, food.leaf, { x: -80, y: 10, rx: 60, ry: 110, size: 1.1 }),
    ),
  'morning-cup': () =>
    m.backdrop('#fde3a8', '#fff4d6') +
    m.floor('#efc878', 170) +
    stand(190, -130, m.sun(), 1.25) +
    stand(-120, 230, m.cup('#3d72df'), 2) +
    at(160, 186, food.toast(), { size: 1.5, turn: 8 }),
  'feet-up': () =>
    m.backdrop('#cfe9df', '#ebf7f2') +
    m.floor('#9fd0b8', 190) +
    at(-60, 230, box(-150, -70, 300, 40, 14, '#d9a066') + box(-126, -36, 34, 60, 6, '#b9824a') + box(92, -36, 34, 60, 6, '#b9824a'), {
      depth: 'thing',
    }) +
    at(0, 0, line('M480-20L90-150L-30 130', '#5f7fa8', 78), { depth: 'thing' }) +
    at(-50, 138, shape('M-96-22Q-40-56 44-52V22H-96Q-116 0-96-22Z', '#f4f1ea')) +
    line('M-260 60V-90M-286-62L-260-94L-234-62', '#1fa956', 16),
  'paper-and-water': () =>
    m.backdrop('#d3ead9', '#edf7ef') + stand(-110, 10, things.paperRoll(), 1.9) + stand(200, 10, things.dropOfWater(), 1.9),
  'a-closer-look': () =>
    m.backdrop('#f9d5c4', '#fdebe0') +
    stand(-40, -20, things.magnifier(stand(0, 0, m.face(1, '#7cc576'), 3)), 1.45) +
    stand(250, -150, things.paperRoll(), 0.7),
  'medicines-in-the-bag': () =>
    m.backdrop('#bfe4f0', '#e2f4f9') +
    m.floor('#8fc0cf', 190) +
    stand(-150, 240, things.suitcase('#e4574e'), 1.6) +
    stand(150, 236, m.pillJar(), 1.3) +
    at(290, 176, m.blister(0), { turn: -80, size: 0.8 }),
  'seat-on-the-aisle': () =>
    m.backdrop('#c9dcec', '#e6f0f8') +
    m.floor('#9db4c8', 200) +
    [-250, -80, 130]
      .map((x, index) =>
        at(
          x,
          236,
          box(-70, -330, 140, 220, 34, index === 1 ? '#1fa956' : '#6f8fb8') +
            box(-80, -130, 160, 70, 24, index === 1 ? '#1b8f4a' : '#5a7aa3') +
            box(-56, -64, 112, 50, 8, '#7d8a96'),
          { depth: 'thing' },
        ),
      )
      .join('') +
    stand(-80, -20, things.heart('#fffdf8'), 0.6) +
    at(310, -110, box(-60, -90, 120, 170, 40, '#eaf7fb') + box(-48, -78, 96, 146, 32, '#8fd0e6')) +
    line('M26 280V70', '#ffffff', 10, 'stroke-dasharray="2 26"'),
  'little-bag': () =>
    m.backdrop('#f2d3e0', '#fbecf2') +
    m.floor('#dda9c0', 180) +
    at(-30, 226, line('M-110-190C-100-330 100-330 110-190', '#7a5a9c', 22) + box(-170, -210, 340, 210, 40, '#8d6fb8'), { depth: 'thing' }) +
    at(-30, 130, box(-110, -46, 220, 100, 16, '#a58acb') + line('M-110-20L110-19', '#7a5a9c', 6)) +
    stand(250, 200, things.paperRoll(), 0.95) +
    at(-300, 190, food.banana(), { size: 2.2 }),
  'peel-or-cook': () =>
    m.backdrop('#fde3a8', '#fff4d6') +
    m.floor('#eec98a', 170) +
    stand(130, 222, things.cookingPot(), 1.55) +
    at(-210, 120, food.citrus('#f08a24', '#f9a94a'), { size: 2.5 }) +
    line('M-270 190C-330 230-230 262-180 226C-150 204-196 190-206 214', '#f08a24', 17),
  'reading-a-label': () =>
    m.backdrop('#e6e0d2', '#f7f3ea') +
    at(-110, 10, box(-120, -210, 240, 420, 22, '#3f8f7a') + box(-92, -60, 184, 200, 10, '#fffdf6') + oval(0, -136, 66, 40, '#f2c14b'), {
      depth: 'thing',
    }) +
    times(5, (index) => line(`M${-180} ${-26 + index * 36}h${index === 4 ? 70 : 138}`, '#9aa8b3', 8)) +
    stand(
      90,
      0,
      things.magnifier(times(3, (index) => line(`M-62 ${-34 + index * 36}h${[124, 124, 70][index]}`, index ? '#9aa8b3' : ink, 14))),
      1.1,
    ),
  supplies: () =>
    m.backdrop('#d6def5', '#eef2fd') +
    at(0, 130, box(-380, -14, 760, 30, 8, '#b9824a'), { depth: 'thing' }) +
    [
      [-250, '#fff6e6', '#e8dcc0'],
      [-90, '#f3c877', '#dba04f'],
    ]
      .map(([x, color, grain]) =>
        at(
          x,
          116,
          box(-62, -200, 124, 200, 26, '#eaf7fb') +
            box(-54, -150, 108, 144, 20, color) +
            box(-56, -226, 112, 38, 10, '#e4574e') +
            strew(14, () => dot(0, 0, 5, grain), { y: -76, rx: 42, ry: 56, depth: '' }),
          { depth: 'thing' },
        ),
      )
      .join('') +
    at(
      76,
      90,
      strew(1, () => oval(0, -26, 34, 44, '#f6dcc0'), { rx: 1 }),
    ) +
    at(134, 92, oval(0, -26, 34, 44, '#fbeee0')) +
    at(270, 116, box(-80, -180, 160, 180, 18, '#7cba3f') + box(-58, -130, 116, 76, 12, '#fffdf6')) +
    strew(7, food.pea, { x: 270, y: 24, rx: 44, ry: 24, size: 1.3 }),
  'one-new-thing': () =>
    m.backdrop('#cfeadb', '#e9f7f0') +
    m.floor('#9fd0b8', 180) +
    stand(
      -90,
      240,
      things.basket(at(-60, -190, food.broccoli(), { size: 1.8, turn: -14 }) + at(64, -186, food.tomato(), { size: 1.4 })),
      1.2,
    ) +
    at(210, 120, food.kiwi(), { size: 2.6 }) +
    times(8, (index) => line('M0-108V-136', '#f2b33d', 12, `transform="translate(210 120) rotate(${index * 45})"`)),
  'a-simple-plate': () =>
    table('#31568f') +
    cloth('#e8eef2', 'stripes', { x: 0, y: 0, wide: 640, high: 480, turn: 4 }) +
    fork(-312, 20, -3) +
    plate()(
      strew(8, food.potato, { x: -84, y: -70, rx: 76, ry: 60, size: 1.5 }) +
        strew(9, food.carrot, { x: 96, y: -60, rx: 66, ry: 66, size: 1.4 }) +
        at(4, 92, food.whiteFish(), { turn: -6, size: 1.5 }) +
        strew(6, food.parsley, { x: -84, y: -70, rx: 70, ry: 50, depth: 'crumb' }),
    ),
  'tea-with-friends': () =>
    m.backdrop('#e9d3e0', '#f8ebf2') +
    m.floor('#cfa9bf', 170) +
    stand(-170, 226, m.cup('#f2b33d'), 1.7) +
    stand(190, 226, m.cup('#53a58a'), 1.7) +
    stand(0, -150, things.heart(), 0.95),
};
