/*
 * Draws a black knot with white threads over it. The mask is white across its box and black inside
 * the knot, so the outline shows only outside the shape: 0.41 of its 0.82 width.
 */
import { Defs, G, Mask, Path } from 'react-native-svg';

import { useSvgId } from '../drawing';

/**
 * The body, the outline and the mask all use this one path; if they differed, the mask would cut
 * the outline in the wrong place.
 */
const shape =
  'M64 108c-8-14 2-34 18-36 2-16 22-26 38-18 14-10 36-4 42 12 14 0 24 16 18 32 8 14-4 34-20 32-10 12-30 12-40 4-12 8-32 4-36-8-12 2-22-6-20-18Z';
const threads =
  'M74 104c8-24 44-34 66-20s24 40 0 42-44-16-34-32 44-16 58-2M82 114c14-6 24-30 18-44M92 122c22 4 48-10 54-38M112 64c-10 18 4 50 34 58M160 76c-24-6-56 6-76 26M122 60c20 2 44 22 46 46M78 92c22-4 62 14 76 32';

/** A big knot that stands for worries. A mask hides the inner half of its outline. */
export function Tangle({ transform }: { transform?: string }) {
  const id = useSvgId();
  return (
    <G transform={transform}>
      <Defs>
        <Mask id={id} maskUnits="userSpaceOnUse" x={57.124} y={23.922} width={127.54} height={120.306}>
          <Path d="M57.124 23.922h127.54v120.306H57.124Z" fill="white" />
          <Path d={shape} fill="black" />
        </Mask>
      </Defs>
      <Path d={shape} fill="#000" />
      <Path d={shape} stroke="#000" strokeWidth={0.82} mask={`url(#${id})`} />
      <Path d={threads} stroke="white" strokeWidth={1.2} strokeLinecap="round" />
    </G>
  );
}
