// A person shows the movements. The name of a pause, such as "(4 up)", determines the movement.
import { stand } from '../../pictures/draw.mjs';
import * as m from '../../pictures/motifs.mjs';
import * as people from '../../pictures/people.mjs';
import * as things from '../../pictures/things.mjs';
import { ease, film } from './moments.mjs';

/** Angles in degrees: `lift` of the upper arm, `bend` of the lower arm, and `lean` of the body. */
const poses = {
  down: { lift: 25, bend: -30, lean: 0 },
  up: { lift: 156, bend: 40, lean: 0 },
  right: { lift: 156, bend: 40, lean: 15 },
  left: { lift: 156, bend: 40, lean: -15 },
  belly: { lift: 37, bend: -106, lean: 0 },
};
const moveSeconds = 2.8;

function arm({ lift, bend }) {
  const at = (x, y, degrees) => [x + 86 * Math.sin((degrees * Math.PI) / 180), y + 86 * Math.cos((degrees * Math.PI) / 180)];
  const elbow = at(50, -280, lift);
  return [...elbow, ...at(...elbow, lift + bend)];
}

/** The movement begins with the sentence that names it, so that nobody has to wait for the picture. */
function poseAt(time, captions, pauses) {
  let pose = poses.down;
  for (const { startTime, name } of pauses) {
    const sentence = captions.findLast((caption) => caption.startTime < startTime);
    const done = ease((time - sentence.startTime - 0.4) / moveSeconds);
    const next = poses[name];
    pose = Object.fromEntries(Object.entries(pose).map(([joint, value]) => [joint, value + (next[joint] - value) * done]));
  }
  return pose;
}

export function scene(time, { captions, pauses }) {
  const pose = poseAt(time, captions, pauses);
  const look = { top: '#e4574e', trousers: '#31456f', cut: 'bun', awake: false };
  return film(
    () =>
      m.backdrop('#e3d4f0', '#f4ecfa') +
      m.floor('#c9b2de', 170) +
      stand(250, -130, m.sun(), 0.8, time * 3) +
      stand(-290, 196, m.plant(), 0.95) +
      stand(0, 212, things.mat('#4f9f8a'), 0.8) +
      stand(0, 206, people.stander({ ...look, left: arm(pose), right: arm(pose), lean: pose.lean }), 0.84),
  );
}
