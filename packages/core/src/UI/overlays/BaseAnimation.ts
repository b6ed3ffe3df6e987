import { animated, animation, background, path, percent, stroke, trim, type Point } from './lottieFormat';

const loop: readonly Point[] = [
  [4, -92],
  [66, -74],
  [92, -8],
  [74, 62],
  [8, 90],
  [-62, 70],
  [-88, 2],
  [-64, -68],
];

const motionBlur = {
  ty: 5,
  nm: 'CC Force Motion Blur',
  np: 3,
  mn: 'CC Force Motion Blur',
  ix: 1,
  en: 1,
  ef: [{ ty: 0, nm: 'Motion Blur Samples', mn: 'CC Force Motion Blur-0001', ix: 1, v: percent(8) }],
};

/** The loading animation: a white line that circles inside a coloured shape. */
export function BaseAnimation({ primaryColor }: { primaryColor?: string } = {}) {
  const twoTurns = animated(
    [
      [0, [-32]],
      [179, [688]],
    ],
    'linear',
  );
  // Each layer needs its own objects, because the Lottie player modifies them.
  const chasingLine = () => [path(loop, true), stroke(4), trim(percent(85), twoTurns)];
  return animation('Base animation_transparent', 180, [
    { name: 'Outline 2', matte: 'source', shapes: chasingLine() },
    { name: 'Outline', matte: 'masked', shapes: chasingLine(), effects: [motionBlur] },
    background(primaryColor),
  ]);
}
