// A slice of bread on its way through the body. Each sentence covers one section of the way.
import { at, dot, stand } from '../../pictures/draw.mjs';
import * as food from '../../pictures/foods.mjs';
import * as m from '../../pictures/motifs.mjs';
import * as things from '../../pictures/things.mjs';
import { during, ease, film } from './moments.mjs';

const gullet = 'M-290-150C-250-220-170-210-158-120V-60';
// These paths must match those of `gut` in motifs.mjs, which is drawn at 200, 0.
const smallBowel = 'M-74-40C-30-66 40-62 74-40S40-6 0-10S-80-4-76 24S-20 38 20 32S84 40 70 68S-20 74-66 66';
const largeBowel = 'M-112 118C-150 90-140-20-132-70C-124-124-60-100 0-96S124-128 134-70C142-10 146 70 116 108C92 132 44 112 14 128V168';

/** Moves a drawing along a path. `part` is the share of the way that it has covered (0 to 1). */
const on = (way, part, drawing) =>
  part > 0 && part < 1 ? `<g style="offset-path:path('${way}');offset-distance:${part * 100}%;offset-rotate:0deg">${drawing}</g>` : '';
const crumb = (size, color = '#d9983f') => dot(0, 0, size, color, 'stroke="#fff8e8" stroke-width="5"');

export function scene(time, { captions, seconds }) {
  const part = (index) => during(time, captions, index, seconds);
  const kneading = part(2) > 0 && part(2) < 1 ? Math.sin(time * 4) : 0;
  const arrived = ease((part(6) - 0.2) * 2);
  return film(
    () =>
      m.backdrop('#fbe3b8', '#fff4dc') +
      (part(1) < 0.05
        ? at(-290, -150, food.toast(), { size: 0.85 - 0.5 * ease(part(0)), turn: -10 + 6 * Math.sin(time * 6), depth: '' })
        : '') +
      stand(-120, 50, `<g transform="scale(${1 + 0.03 * kneading} ${1 - 0.03 * kneading})">${things.stomach()}</g>`, 0.95) +
      stand(200, 0, m.gut(), 1.1) +
      on(gullet, part(1), crumb(20)) +
      (part(2) > 0 && part(2) < 1 ? stand(-60 + 16 * Math.cos(time * 2), 30 + 14 * Math.sin(time * 3), crumb(22)) : '') +
      `<g transform="translate(200 0) scale(1.1)">` +
      [0, 0.12, 0.24].map((late) => on(smallBowel, part(3) * 1.3 - late, crumb(11))).join('') +
      on(largeBowel, (part(4) + part(5)) / 2, crumb(14, '#a9713a')) +
      (part(4) > 0.2 ? stand(-136, -20, things.bacterium(), 0.42, 80) + stand(134, 10, things.bacterium('#5fb4a8'), 0.42, 80) : '') +
      (part(5) > 0 && part(5) < 1
        ? [0, 1, 2]
            .map((bubble) => dot(-50 + bubble * 50, -100 - 26 * ((time + bubble / 3) % 1), 7 + 2 * bubble, '#ffffff', 'opacity=".85"'))
            .join('')
        : '') +
      '</g>' +
      (arrived > 0 ? stand(-290, -150, m.face(1, '#7cc576'), 2.2 * arrived) : ''),
  );
}
