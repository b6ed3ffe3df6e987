// Pictures for the articles about inflammatory bowel disease, and about the stomach and reflux.
import { at, box, dot, line, oval, shape, stand, strew, times } from './draw.mjs';
import * as food from './foods.mjs';
import * as m from './motifs.mjs';
import * as people from './people.mjs';
import { salad } from './staples.mjs';
import * as things from './things.mjs';
import { bowl, cloth, soup, table } from './vessels.mjs';

const anyDay = (days, color) => Array.from({ length: 28 }, (_, index) => (days(index) ? color : undefined));
const shield = (color = '#5fb4a8') =>
  at(0, 0, shape('M0-130L104-92V10C104 76 50 116 0 140C-50 116-104 76-104 10V-92Z', color), { depth: 'thing' }) +
  line('M-46 6L-12 42L52-40', '#fffdf8', 24);
const screen = (content) =>
  at(0, 0, box(-30, 120, 60, 60, 0, '#7d8a96') + box(-110, 172, 220, 20, 10, '#7d8a96') + box(-190, -140, 380, 276, 22, '#3f4853'), {
    depth: 'thing',
  }) +
  box(-168, -118, 336, 232, 10, '#fbd9d3') +
  content;
const battery = (level, color) =>
  at(0, 0, box(-60, -110, 120, 220, 22, '#5a6672') + box(-24, -132, 48, 26, 8, '#5a6672'), { depth: 'thing' }) +
  box(-44, -94, 88, 188, 12, '#eaf2f7') +
  box(-44, 94 - 188 * level, 88, 188 * level, 12, color);
const bone = () =>
  at(
    0,
    0,
    line('M-80 0H80', '#fff8ea', 40) +
      [-1, 1].map((side) => dot(side * 92, -20, 28, '#fff8ea') + dot(side * 92, 20, 28, '#fff8ea')).join(''),
    {
      turn: -32,
    },
  );
const smallBowl = (x, y, color, filling) => stand(x, y, bowl(color)(filling), 0.42);

export const illnesses = {
  'eating-with-ibd': () =>
    table('#f3ecdc') +
    box(0, -320, 430, 640, 0, '#8ea6b8', 'opacity=".45"') +
    stand(-195, 50, bowl('#1fa956')(salad(212) + strew(7, food.cherryTomato, { rx: 160, size: 2.2 })), 0.72) +
    stand(195, 50, bowl('#e4574e')(soup('#f0a04a') + food.swirl('#fff3dc', 1.4)), 0.72) +
    stand(-300, -216, m.sun(), 0.8) +
    stand(300, -210, m.cloud(), 1.1),
  'smoke-free': () =>
    m.backdrop('#cfe9df', '#ebf7f2') +
    stand(
      0,
      0,
      things.crossedOut(
        line('M96-60C70-96 120-110 96-150M120-64C104-92 140-104 124-130', '#b9c4cc', 9) +
          at(0, 0, box(-130, -20, 190, 40, 8, '#fffdf8') + box(-130, -20, 62, 40, 8, '#e8a35a') + box(60, -20, 36, 40, 8, '#e4574e'), {
            turn: -16,
          }),
        190,
      ),
    ),
  'tired-days': () =>
    m.backdrop('#dcd3f0', '#f1ecfa') +
    m.floor('#bfb0dd', 210) +
    stand(-90, 250, m.sofa('#8d6fb8'), 0.95) +
    stand(-90, 190, people.sitter({ top: '#5f9fb0', trousers: '#3f4f78', cut: 'short', hair: '#4a2a22' }), 0.92) +
    stand(268, -20, battery(0.22, '#ee6b4e'), 1),
  'iron-and-bones': () =>
    m.backdrop('#f9d5c4', '#fdebe0') +
    stand(-190, -20, things.dropOfWater('#d8412f'), 2.1) +
    stand(70, 60, bone(), 1.15) +
    stand(220, -150, m.sun(), 0.9),
  'protected-from-infections': () =>
    m.backdrop('#cfe9df', '#ebf7f2') +
    stand(-70, 0, shield(), 1.45) +
    stand(210, 60, things.plaster(), 1.4, -28) +
    stand(220, -130, things.immuneCell('#f5cf6a'), 0.95),
  'a-look-inside': () =>
    m.backdrop('#d6def5', '#eef2fd') + m.floor('#b0bde4', 200) + stand(0, -10, screen(stand(0, 0, m.gut(), 0.62)), 1.25),
  'more-than-the-gut': () =>
    m.backdrop('#fbe3b8', '#fff4dc') +
    m.floor('#efcf98', 210) +
    stand(
      0,
      264,
      people.stander({ left: 'hang', right: 'hang', top: '#f4efe6', trousers: '#5f7fa8', cut: 'curls', skin: 'rosy', hair: '#a8552c' }),
      1.25,
    ) +
    [
      [22, -200],
      [-102, -16],
      [36, 156],
    ]
      .map(([x, y]) => dot(x, y, 34, '#3d72df', 'opacity=".25"') + dot(x, y, 34, 'none', 'stroke="#3d72df" stroke-width="8"'))
      .join(''),
  'months-of-calm': () =>
    m.backdrop('#cdeadb', '#e9f7f0') +
    stand(
      -70,
      20,
      things.calendar(
        anyDay((index) => index !== 10, '#7cc576'),
        '#1fa956',
      ),
      1.35,
    ) +
    stand(230, -120, m.sun(), 1.1),
  'medicines-in-steps': () =>
    m.backdrop('#cfe3f3', '#eaf4fb') +
    [0, 1, 2]
      .map((step) =>
        at(-190 + step * 190, 320, box(-96, -130 - step * 90, 192, 300 + step * 90, 8, ['#a9cbe2', '#8db8d6', '#6fa2c6'][step]), {
          depth: 'thing',
        }),
      )
      .join('') +
    stand(-190, 188, m.pillJar('#7cc576'), 0.72) +
    stand(0, 98, m.pillJar('#f2b33d'), 0.82) +
    stand(190, 8, m.pillJar('#e4574e'), 0.92),
  'people-who-understand': () =>
    m.backdrop('#f2d3e0', '#fbecf2') +
    m.floor('#dda9c0', 200) +
    stand(-210, 250, people.stander({ right: 'show', top: '#5f9a4a', cut: 'short', hair: '#8a8f98' }), 0.98) +
    stand(210, 250, people.stander({ left: 'show', top: '#3d72df', cut: 'long', skin: 'brown', hair: '#221a26' }), 0.98) +
    stand(0, 262, people.stander({ left: 'belly', right: 'belly', top: '#f2b33d', cut: 'curls', skin: 'dark', hair: '#221a26' }), 1.06) +
    stand(0, -226, things.heart(), 0.6),
  'a-child-on-the-way': () =>
    m.backdrop('#fbd9d3', '#fff1ea') +
    m.floor('#eeb3a8', 200) +
    stand(0, 256, people.stander({ left: 'belly', right: 'belly', top: '#8fb8e8', trousers: '#4b3f78', cut: 'bun', skin: 'light' }), 1.2) +
    stand(200, -60, things.heart(), 0.9) +
    stand(-200, -130, things.heart('#f2a3b3'), 0.6),
  'sleeping-raised': () =>
    m.backdrop('#31457f', '#3e5595') +
    m.floor('#263766', 210) +
    at(-236, 226, shape('M-70 0H70V-66H-70Z', '#b9824a'), { depth: 'thing' }) +
    stand(10, 216, people.bed({ blanket: '#5fb4a8', cut: 'short', skin: 'rosy', hair: '#4a2a22' }), 0.95, 8) +
    stand(210, -160, m.night(), 0.78) +
    line('M-330 120V10M-352 38L-330 8L-308 38', '#f2c14b', 12),
  'stress-in-the-stomach': () =>
    m.backdrop('#e3d4f0', '#f4ecfa') + stand(-110, 20, things.stomach(), 1.3) + stand(190, -60, m.tangle(), 1.25),
  'gentle-on-the-stomach': () =>
    table('#dcefe0') +
    cloth('#f6c9a8', 'plain', { x: -90, y: 20, turn: 6 }) +
    stand(
      -90,
      10,
      bowl('#5fa88f')(
        dot(0, 0, 215, '#f3dfb4') +
          strew(30, () => oval(0, 0, 11, 7, '#e3c68c'), { rx: 180, depth: 'crumb' }) +
          strew(9, food.banana, { rx: 110, size: 1.9 }),
      ),
      0.95,
    ) +
    stand(262, -60, m.coffee().replaceAll('#a8683a', '#d9b45a').replaceAll('#d6a273', '#efd58f'), 0.95),
  'hot-and-fatty': () =>
    m.backdrop('#f6c9b4', '#fde9dd') +
    stand(-190, -10, things.crossedOut(at(0, 0, food.pepper(), { size: 3.3, turn: -30 }), 130), 1) +
    stand(
      170,
      -10,
      things.crossedOut(
        stand(
          0,
          0,
          times(5, (index) => at(-56 + index * 28, 6 - (index % 2) * 16, box(-11, -76, 22, 152, 5, '#f3c14b'), { turn: -10 + index * 5 })),
        ),
        130,
      ),
      1,
    ),
  'acid-blockers': () =>
    m.backdrop('#cfe3f3', '#eaf4fb') +
    stand(-110, 16, things.stomach(), 1.45) +
    stand(-64, 46, things.flame(), 0.62) +
    stand(160, 20, shield('#3d72df'), 1) +
    stand(250, 206, m.clock('#f2b33d', 240, 0), 0.62),
  'a-germ-in-the-stomach': () =>
    m.backdrop('#d6def5', '#eef2fd') +
    stand(-70, 10, things.stomach(), 1.4) +
    stand(110, 20, things.magnifier(stand(0, 0, things.bacterium('#9b7fc4'), 2)), 0.95),
  'a-frog-in-the-throat': () =>
    m.backdrop('#cfe9df', '#ebf7f2') +
    stand(-40, 400, people.stander({ left: 'hang', right: [104, -226, 20, -306], top: '#e9839b', cut: 'short', hair: '#a8552c' }), 1.6) +
    stand(230, 230, m.cup('#5fb4a8'), 1.25),
  'a-looser-belt': () =>
    m.backdrop('#e9dcc4', '#f8f0e0') +
    at(0, 0, line('M-300 60C-160-60 160-60 300 60', '#8a5a34', 70), { depth: 'thing' }) +
    at(0, -30, box(-70, -56, 140, 112, 18, '#d9b04a') + box(-44, -32, 88, 64, 8, '#8a5a34') + line('M-10 0H60', '#efd58f', 12), {
      depth: 'thing',
    }) +
    [130, 180, 230].map((x) => dot(x, -22 + (x - 130) * 0.34, 8, '#3f2413')).join('') +
    line('M-120 170H-250M-222 142L-252 170L-222 198M120 170H250M222 142L252 170L222 198', '#1fa956', 14),
  'small-meals': () =>
    table('#f6ddd0') +
    smallBowl(-230, -110, '#e4574e', strew(12, food.carrot, { rx: 150, size: 2.4 })) +
    smallBowl(0, -150, '#f2b33d', strew(12, food.blueberry, { rx: 150, size: 3.4 })) +
    smallBowl(230, -110, '#1fa956', strew(8, food.cucumber, { rx: 150, size: 3 })) +
    smallBowl(-150, 130, '#3d72df', food.grains(212, 212, '#fffaf0', 16, 10)) +
    smallBowl(150, 130, '#8d6fb8', strew(7, food.egg, { rx: 130, size: 2.2 })) +
    stand(0, 40, m.clock('#5a6672'), 0.5),
};
