// Messages run between gut and brain: calm, then loud, then calm again with the breath.
import { dot, mix, stand } from '../../pictures/draw.mjs';
import * as m from '../../pictures/motifs.mjs';
import * as things from '../../pictures/things.mjs';
import { during, ease, film } from './moments.mjs';

const upper = (x) => -60 - 120 * (1 - (x / 170) ** 2);
const lower = (x) => 60 + 120 * (1 - (x / 170) ** 2);

export function scene(time, { captions, seconds }) {
  // Stress comes with the third sentence, and calm with the fifth.
  const stress = ease(during(time, captions, 2, seconds) * 1.6) * (1 - ease((time - captions[4].startTime) / 12));
  const color = mix('#1fa99a', '#e4574e', stress);
  const shake = 5 * stress * Math.sin(time * 23);
  const messages = (way, curve, count) =>
    Array.from({ length: count }, (_, index) => {
      const gone = (time * 0.13 + index / count) % 1;
      const x = way * (170 - 340 * gone);
      return dot(x, curve(x), 8 + 9 * stress, color, `opacity="${ease(gone * 8) * ease((1 - gone) * 8)}"`);
    }).join('');
  return film(
    () =>
      m.backdrop('#fbe3b8', '#fff4dc') +
      messages(1, upper, 9) +
      messages(-1, lower, 5) +
      stand(-225 + shake, -10, things.brain(), 1.15) +
      stand(225 - shake, 0, m.gut(), 0.95) +
      (stress > 0.05 ? `<g opacity="${stress}">${stand(225, 10, things.flame(), 0.8 + 0.1 * Math.sin(time * 5))}</g>` : '') +
      stand(0, 0, things.heart(mix('#e4574e', '#c9a9a6', stress)), 0.62 + 0.05 * Math.sin(time * (2 + 5 * stress))),
  );
}
