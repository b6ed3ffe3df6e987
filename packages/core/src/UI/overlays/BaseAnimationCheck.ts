import { animated, animation, background, circle, path, stroke, trim, type Point } from './lottieFormat';

const checkMark: readonly Point[] = [
  [-40, 4],
  [-12, 32],
  [42, -28],
];

/** The success animation: a circle and a check mark that draw themselves. Play it only once, without a loop. */
export function BaseAnimationCheck({ primaryColor }: { primaryColor?: string } = {}) {
  const drawnBetween = (first: number, last: number) =>
    trim(
      animated(
        [
          [first, [0]],
          [last, [100]],
        ],
        'soft',
      ),
    );
  const pulse = animated(
    [
      [55, [100, 100, 100]],
      [65, [110, 110, 100]],
      [80, [98, 98, 100]],
      [82, [100, 100, 100]],
    ],
    'soft',
  );
  return animation('Base animation_check', 90, [
    { name: 'Check', scale: pulse, shapes: [path(checkMark, false), stroke(16), drawnBetween(46, 55)] },
    { name: 'Circle', scale: pulse, shapes: [circle(184), stroke(16), drawnBetween(30, 55)] },
    background(primaryColor),
  ]);
}
