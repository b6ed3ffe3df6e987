// Functions that all scenes share: the size of a video, smooth movements, and the progress within a sentence.
import { startChance, svg } from '../../pictures/draw.mjs';

/** Renders a drawing that consists of parts from scripts/pictures. The visible area is x = -430 to 430 and y = -242 to 242. */
export function film(draw) {
  // Restarts the random numbers for each frame. They determine small irregularities, so otherwise everything would tremble.
  startChance('film');
  return svg(draw(), { width: 640, height: 360 });
}

/** Maps linear progress from 0 to 1 to a smooth one that is slow at both ends. */
export const ease = (x) => (1 - Math.cos(Math.PI * Math.min(1, Math.max(0, x)))) / 2;

/** The progress from the start of a sentence to the start of the next one: 0 before, 1 after. `index` counts sentences from 0. */
export function during(time, captions, index, seconds) {
  const { startTime } = captions[index];
  const end = captions[index + 1]?.startTime ?? seconds;
  return Math.min(1, Math.max(0, (time - startTime) / (end - startTime)));
}
