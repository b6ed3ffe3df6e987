// What the scenes share: the size of a video, soft movements, and which sentence is being spoken.
import { startChance, svg } from '../../pictures/draw.mjs';

/** A drawing made of the pictures' parts. It is seen from x -430 to 430 and from y -242 to 242. */
export function film(draw) {
  // Chance decides the small irregularities: without this line everything would tremble.
  startChance('film');
  return svg(draw(), { width: 640, height: 360 });
}

/** From 0 to 1, slow at both ends. */
export const ease = (x) => (1 - Math.cos(Math.PI * Math.min(1, Math.max(0, x)))) / 2;

/** How far the way from one sentence (counted from 0) to the next has got: 0 before it, 1 from the next one on. */
export function during(time, captions, index, seconds) {
  const { startTime } = captions[index];
  const end = captions[index + 1]?.startTime ?? seconds;
  return Math.min(1, Math.max(0, (time - startTime) / (end - startTime)));
}
