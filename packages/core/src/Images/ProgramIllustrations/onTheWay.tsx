/*
 * Builds two pictures from one scene, a walking figure over a row of foods, with the arms and
 * whatever they hold passed in. The trousers are drawn twice, first as a mask and then as the
 * yellow ground under the pink stripes, so the stripes end where the legs end. Later elements are
 * painted over earlier ones, which fixes the order: the torso covers the top of the trousers, the
 * arms cover the torso, and the head comes after both.
 */
import { type ReactNode } from 'react';
import { Circle, G, Mask, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Apple, Avocado, Banana } from '../parts/food';
import { Hand, Head, Limb } from '../parts/people';

const yellow = '#FFDB00';
const pink = '#EC7EB0';
const lightBlue = '#53C0DA';

/**
 * The mask and the visible trousers have to share this shape, or the pattern would no longer fit
 * the legs. With a width of 17 the legs span about x 117.5 to 205.5 and y 75.5 to 130.5, which
 * fits in the mask's box of 111 to 214 and 75 to 149. A leg moved out of that box is cut off.
 */
const trousers = (color: string) => (
  <>
    <Limb d="M166 84L149 104 126 108" color={color} width={17} />
    <Limb d="M170 84L194 98 197 122" color={color} width={17} />
  </>
);

/** Somebody strides ahead above a row of foods. A mask limits the pattern to the trousers. */
const walker = (fabric: string, arms: ReactNode) =>
  drawing(343, 177, ({ primary, id, url }) => (
    <Frame d="M0 .5H343V176.5H0z">
      <Mask id={id('trousers')} maskUnits="userSpaceOnUse" x={111} y={75} width={103} height={74}>
        {trousers(fabric)}
      </Mask>
      <G mask={url('trousers')}>
        {trousers(yellow)}
        <Path
          d="M120 96q5 10 0 24M132 94q5 10 0 26M144 88q4 10 14 22M156 78q2 14 14 24M170 74q-2 14 8 28M186 82q-4 12 0 28M202 88q-12 6-16 22M210 104q-12 2-24 10M210 114q-12 2-24 10"
          stroke={pink}
          strokeWidth={2}
        />
      </G>
      <Path d="M121 100l-9 2c-3 4-2 12 2 16l10-2ZM189 123l1 9h20c0-5-4-8-8-9Z" fill="#91579F" />
      <Limb d="M174 48L176 40" color="#fff" width={8} outline={1.2} />
      <Limb d="M173 58L169 78" color="#000" width={26} />
      {arms}
      <Head x={179} y={26} hair="bun" skin="#fff" tilt={8} />
      <Circle cx={83} cy={158} r={10} stroke={lightBlue} strokeWidth={1.5} />
      <Path d="M79 150l4 3 4-3" stroke={lightBlue} strokeWidth={1.5} />
      <Avocado x={128} y={157} size={0.8} color={primary} />
      <Banana x={172} y={160} size={0.8} color={yellow} isOutline />
      <Path
        d="M216 145c4 0 4 6 6 9s5 5 4 9-5 6-10 6-9-2-10-6 2-6 4-9 2-9 6-9Zm0 0l2-4"
        stroke={lightBlue}
        strokeWidth={1.5}
        strokeLinecap="round"
      />
      <Apple x={260} y={158} size={0.9} color={pink} isOutline />
    </Frame>
  ));

/**
 * A mask works by brightness, so white lets the trousers through at full strength.
 */
export const NewWeekUnlockedModalSvg = walker(
  '#fff',
  <>
    <Limb d="M166 54L148 66 142 82" color="#000" width={9} />
    <Hand x={141} y={87} skin="#fff" />
    <Limb d="M180 54L196 68 212 58" color="#000" width={9} />
    <Hand x={217} y={54} skin="#fff" />
  </>,
);

/**
 * Yellow is darker than white, so as a mask it leaves the trousers slightly see-through. The clock
 * is painted before the hand at 199, 76, which therefore lies over its rim. Dashes of 0.1 with
 * round caps turn the inner ring into dots.
 */
export const ProgressionReminderModalSvg = walker(
  yellow,
  <>
    <Limb d="M168 56L180 74 196 76" color="#000" width={9} />
    <Circle cx={221} cy={58} r={29} fill={yellow} />
    <Circle cx={221} cy={58} r={23} stroke="#fff" strokeWidth={2} strokeLinecap="round" strokeDasharray="0.1 10" />
    <Path d="M221 43v15l10 6" stroke="#fff" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
    <Hand x={199} y={76} skin="#fff" />
    <Limb d="M181 52L190 46" color="#000" width={9} />
    <Hand x={195} y={43} skin="#fff" />
  </>,
);
