// Pictures for the articles about irritable bowel, and for their tips on cooking.
import { at, box, dot, line, oval, shape, stand, strew } from './draw.mjs';
import { loaf } from './baking.mjs';
import * as food from './foods.mjs';
import * as m from './motifs.mjs';
import * as people from './people.mjs';
import { lentil } from './staples.mjs';
import * as things from './things.mjs';
import { bowl, cloth, glass, pan, plate, table } from './vessels.mjs';

const anyDay = (days, color) => Array.from({ length: 28 }, (_, index) => (days(index) ? color : undefined));
const bolt = (color = '#f7b92e') => at(0, 0, shape('M14-66L-32 10H-4L-16 66L34-16H6Z', color));
const snail = () =>
  at(0, 0, line('M-150-8Q-40-24 90-12Q150-10 168-84', '#e9b97c', 46) + line('M160-90L146-150M176-90L196-146', '#e9b97c', 9)) +
  dot(146, -152, 10, '#e9b97c') +
  dot(197, -148, 10, '#e9b97c') +
  at(-24, -104, dot(0, 0, 104, '#c9714a'), { depth: 'thing' }) +
  line('M56-90C60-170-70-190-96-110C-112-40-20-10 14-66C36-116-36-148-54-102C-62-74-26-62-18-86', '#f2b58f', 15) +
  dot(158, -92, 5, '#2a1d33') +
  line('M150-68Q162-62 172-72', '#2a1d33', 4);
/** Lies from the white bulb on the left to the green tips on the right. */
const springOnion = () =>
  line('M-90 0L120-3M40-1L250-34M40 0L262 4M40 1L244 38', '#5aa84c', 19) +
  line('M-190 2L-40 0', '#f4f7e6', 30) +
  line('M-60 0L40-1', '#bcdc97', 27) +
  oval(-206, 2, 30, 23, '#fffef4') +
  line('M-236 2L-262-10M-236 3L-266 5M-236 4L-260 18', '#d9c9a0', 4);
const garlicClove = () =>
  shape('M-44 22C-50-12-14-46 42-40C34-8 30 34-6 40C-26 42-42 36-44 22Z', '#fbf3e2') + line('M-26 20C-20-4 4-24 30-32', '#e2c9a8', 5);
const cheese = () =>
  at(0, 0, shape('M-120 60V0L96-74L130-20V60Z', '#f7c445') + shape('M-120 0L96-74L130-20Z', '#fbdc7e'), { depth: 'thing' }) +
  dot(-50, 34, 14, '#dfa52c') +
  dot(30, 12, 18, '#dfa52c') +
  dot(84, 40, 11, '#dfa52c');

export const irritableBowel = {
  'understanding-ibs': () =>
    m.backdrop('#cfe9df', '#ebf7f2') +
    stand(0, -4, m.gut(), 1.3) +
    stand(-270, -120, bolt(), 1.1, -18) +
    stand(282, -90, bolt(), 1.3, 14) +
    stand(-284, 120, bolt(), 0.8, 10) +
    stand(276, 140, bolt(), 0.8, -12),
  'when-it-is-urgent': () =>
    m.backdrop('#f3d9c4', '#fdf0e4') +
    m.floor('#dcb48f', 210) +
    stand(220, 214, things.door('#53a58a'), 1) +
    line('M-330-60H-230M-360 20H-250M-330 100H-240', '#ffffff', 12, 'opacity=".8"') +
    stand(-90, 250, people.walker({ top: '#3d72df', trousers: '#4b3f78', cut: 'curls', skin: 'brown', hair: '#221a26' }), 1.1, 7),
  'when-nothing-moves': () =>
    m.backdrop('#d6def5', '#eef2fd') +
    m.hill(0, 130, 620, 240, '#a9c79a') +
    stand(-60, 190, snail(), 1.35) +
    stand(280, -110, m.clock('#8d6fb8', 240, 0), 0.9) +
    line('M-400 206Q-330 190-290 196', '#fffdf8', 11, 'stroke-dasharray="1 24"'),
  'when-worry-comes-along': () =>
    m.backdrop('#bfe4f0', '#e2f4f9') +
    stand(258, -196, m.sun(), 1.15) +
    stand(-230, -200, m.cloud(), 1.2) +
    [0, 1, 2, 3, 4]
      .map((step) => at(-350 + step * 175, 330, box(-92, -80 - step * 56, 184, 300 + step * 56, 6, step % 2 ? '#7fba8f' : '#93c9a0')))
      .join('') +
    stand(-168, 200, people.walker({ top: '#e9839b', trousers: '#31456f', cut: 'long', hair: '#7a3b22' }), 0.86),
  'the-right-treatment': () =>
    m.backdrop('#fbe3b8', '#fff4dc') +
    [-236, 0, 236].map((x, index) => at(x, 0, dot(0, 0, 112, ['#cfe3f3', '#fffdf8', '#d3ead9'][index]), { depth: 'thing' })).join('') +
    stand(-236, 76, m.pillJar('#e4574e'), 0.82) +
    at(0, -8, m.capsule('#3d72df'), { turn: -32, size: 2.1 }) +
    at(236, 0, food.leaf(), { turn: 24, size: 2.2 }) +
    at(0, 128, dot(0, 0, 38, '#1fa956')) +
    line('M-17 128L-5 141L19 115', '#fffdf8', 10),
  'a-bloated-belly': () =>
    m.backdrop('#cfe3f3', '#eaf4fb') +
    m.floor('#a9cbe2', 200) +
    stand(0, 250, people.stander({ left: 'belly', right: 'belly', top: '#f2b33d', cut: 'long', skin: 'brown', hair: '#221a26' }), 1.15) +
    [
      [-190, 40, 34],
      [-240, -60, 24],
      [-170, -130, 16],
      [190, 20, 28],
      [236, -80, 38],
      [170, -150, 18],
    ]
      .map(([x, y, size]) => dot(x, y, size, '#ffffff', 'opacity=".8"') + dot(x - size * 0.3, y - size * 0.35, size * 0.2, '#8fc8e4'))
      .join(''),
  'one-food-at-a-time': () =>
    table('#e8d9f0') +
    cloth('#f2c14b', 'plain', { x: -120, y: 10, turn: -6 }) +
    stand(-120, 10, plate()(at(0, 0, food.avocado(), { size: 2, turn: 20 })), 0.8) +
    stand(230, 10, things.calendar(anyDay((index) => index < 9, '#7cc576')), 0.85),
  'good-bacteria': () =>
    m.backdrop('#d3ead9', '#edf7ef') +
    m.floor('#a9d1b4', 180) +
    at(-120, 220, shape('M-100-190H100L76 0H-76Z', '#fffdf8') + box(-110, -206, 220, 30, 10, '#5fb4dc') + oval(0, -96, 52, 34, '#e4574e'), {
      depth: 'thing',
    }) +
    [
      [120, -80, '#7cc576', -20],
      [230, 10, '#5fb4a8', 30],
      [110, 90, '#f2a3b3', 8],
      [-220, -130, '#f5cf6a', 24],
      [10, -180, '#8fb8e8', -12],
    ]
      .map(([x, y, color, turn]) => stand(x, y, things.bacterium(color), 1.6, turn))
      .join(''),

  // tips
  'green-instead-of-white': () =>
    table('#e3eed2') +
    at(0, 0, box(-360, -200, 720, 400, 40, '#d9a066'), { turn: -3, depth: 'thing' }) +
    [-110, -10, 90].map((y, index) => at(-10 + index * 14, y, springOnion(), { turn: -3 + index * 2, size: 1.1 })).join('') +
    line('M-52-176L-62 176', '#fffdf8', 9, 'stroke-dasharray="2 26"') +
    strew(12, food.chive, { x: 250, y: 150, rx: 70, ry: 26, size: 2 }),
  'garlic-in-oil': () =>
    table('#f6d9c4') +
    stand(
      -40,
      0,
      pan()(
        dot(0, 0, 215, '#f2c94a') +
          oval(-60, -70, 110, 80, '#fbe38c', 'opacity=".8" filter="url(#blur)"') +
          strew(9, () => dot(0, 0, 9, '#fbe9a6'), { rx: 170, depth: '' }) +
          at(10, 10, garlicClove(), { size: 1.5, turn: -12 }),
      ),
      1.05,
    ),
  'rinsed-lentils': () =>
    table('#bfdff0') +
    at(0, 0, line('M160 90L350 200', '#8fa3b3', 30)) +
    stand(-30, -10, bowl('#aebbc6', '#d5dde3')(strew(120, lentil, { rx: 190, size: 1.5, depth: 'crumb' })), 1) +
    stand(-310, -170, things.dropOfWater(), 1.1) +
    stand(-330, 120, things.dropOfWater(), 0.8) +
    stand(280, -190, things.dropOfWater(), 0.9),
  'milk-without-lactose': () =>
    table('#a9cfe6') +
    stand(0, 0, glass([['#fffdf8', 0.95]])) +
    stand(236, 152, cheese(), 1.05) +
    stand(-236, 214, things.bowlOfFood('#3d72df', food.blueberry), 1.3),
  'bread-with-patience': () =>
    table('#eadfc8') +
    cloth('#8db8d6', 'stripes', { x: -70, y: 30, turn: -8 }) +
    at(-70, 30, loaf(), { size: 1.45, turn: -12, depth: 'thing' }) +
    stand(268, -130, m.clock('#e4574e', 270, 0), 1.1),
  'a-handful-of-fruit': () =>
    table('#f9dfe0') +
    cloth('#9fd0b8', 'dots', { x: 0, y: 20, turn: 6 }) +
    stand(
      0,
      0,
      bowl('#fffdf8')(
        strew(4, food.kiwi, { rx: 130, size: 2.3 }) +
          strew(3, () => food.citrus('#f08a24', '#f9a94a'), { rx: 120, size: 2.1 }) +
          strew(8, food.strawberry, { rx: 150, size: 2.5 }),
      ),
      0.95,
    ),
};
