/*
 * Builds two celebration pictures from one scene: a person lifting a stomach, with food at the
 * sides. Each picture passes its own backdrop, rays and avocado tilt, and everything else is
 * shared. The shirt is painted over the arms, and the hands over the stomach, so they seem to grip
 * it.
 */
import { G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Apple, Avocado, Banana } from '../parts/food';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#FFAFA4';
/**
 * Gives rays, sleeves and shirt one colour. Sleeves and shirt must match, since the shirt covers
 * where the arms begin.
 */
const lightBlue = '#53C0DA';

/** Somebody holds up a stomach like a trophy. */
const winner = (backdrop: string, rays: string, tilt: number) =>
  drawing(343, 177, ({ primary }) => (
    <Frame d="M0 .5H343V176.5H0z">
      <Path d={backdrop} fill={primary} opacity={0.1} />
      <Path d={rays} stroke={lightBlue} strokeWidth={3.177} strokeLinecap="round" />
      <G stroke="#170C2C" strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round">
        <Path fill="#fff" d="M164 27v9c0 8-18 6-20 22-1 6 0 11 0 11h9c0-4 0-6 2-9 10 12 44 12 47-17 1-12-6-20-15-20-8 0-11 4-13 9v-5Z" />
        <Path d="M184 34c7-1 11 5 10 12M160 54c4 5 12 8 20 6" />
      </G>
      <Avocado x={76} y={86} tilt={tilt} color={primary} />
      <Apple x={262} y={78} size={1.1} tilt={10} color="#EC7EB0" />
      <Banana x={256} y={134} tilt={-14} color="#FFDB00" />
      <Limb d="M150 144L134 116 146 78" color={lightBlue} width={13} />
      <Limb d="M192 144L208 116 198 78" color={lightBlue} width={13} />
      <Hand x={148} y={71} skin={skin} r={6} />
      <Hand x={197} y={71} skin={skin} r={6} />
      <Limb d="M171 128L171 140" color={skin} width={10} />
      <Path d="M142 177c0-24 8-40 29-40s29 16 29 40Z" fill={lightBlue} />
      <Path d="M163 137q8 8 16 0" fill={skin} />
      <Head x={171} y={113} size={1.15} hair="curls" skin={skin} isAsleep />
    </Frame>
  ));

/**
 * The rays are mirrored around x = 171, the centre of the head: the inner pair starts at 150 and
 * 192, the outer pair at 131 and 211. Keep that centre when changing them.
 */
export const ProgramCompletionModalSvg = winner(
  'M60 52C96 6 230-4 282 46s18 98-20 118-160 18-200 0S24 98 60 52Z',
  'M171 8v8M150 11l3 8M192 11l-3 8M131 20l6 6M211 20l-6 6',
  -12,
);

/**
 * The tilt turns just the avocado, here the opposite way from the other picture. Apple and banana
 * keep fixed angles.
 */
export const TwelveWeeksOverModalSvg = winner(
  'M52 60C84 10 224-8 276 38s32 92-6 118-168 24-210 6S26 100 52 60Z',
  'M171 7v9M149 10l4 9M193 10l-4 9M129 20l7 6M213 20l-7 6',
  10,
);
