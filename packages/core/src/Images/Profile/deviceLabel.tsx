/*
 * Holds one-colour label symbols and two wavy page decorations. The symbols use a fixed ink and
 * ignore the theme, whereas the waves take the primary colour.
 */
import { Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

const INK = '#150B2C';
/**
 * Closed outline used both filled and stroked, so an edit changes both symbols. The roof rises
 * from 22 back to 16 at each tooth, and the chimney reaches y = 5.
 */
const factory = 'M4 36V16l9 6v-6l9 6v-6l9 6V5h5v31Z';

/** The symbols on the label of a medical device, each 40 × 40 points. */
export const FactorySymbol = drawing(40, 40, () => <Path d={factory} fill={INK} />);
/**
 * The stroke is centred on the path and so reaches 1 unit beyond the filled version on each side.
 */
export const FactoryOutline = drawing(40, 40, () => <Path d={factory} stroke={INK} strokeWidth={2} strokeLinejoin="round" />);
/**
 * Spells MD with strokes. The D's bow is half an ellipse from y = 27 to y = 13, reaching x = 32.
 */
export const MedicalDeviceSymbol = drawing(40, 40, () => (
  <>
    <Rect x={3} y={7} width={34} height={26} stroke={INK} strokeWidth={2} />
    <Path d="M8 27V13l5 8 5-8v14M23 13v14h3a6 7 0 0 0 0-14Z" stroke={INK} strokeWidth={2.4} strokeLinejoin="round" />
  </>
));
/**
 * Both arcs join points 21 units apart with radius 10.5, which makes exact half circles open to
 * the right.
 */
export const ConformityMark = drawing(40, 40, () => (
  <Path d="M18 9.5A10.5 10.5 0 1 0 18 30.5M37 9.5A10.5 10.5 0 1 0 37 30.5M27 20h8" stroke={INK} strokeWidth={3} />
));
/**
 * The 0.1 long line becomes a round dot through its round caps. With the bar below, it forms an
 * "i" on the right page.
 */
export const ManualSymbol = drawing(40, 40, () => (
  <Path
    d="M20 11c-4-4-10-4-15-3v23c5-1 11-1 15 3 4-4 10-4 15-3V8c-5-1-11-1-15 3ZM20 11v23M27 14.5v.1M27 18.5v6"
    stroke={INK}
    strokeWidth={2.2}
    strokeLinecap="round"
    strokeLinejoin="round"
  />
));

/** A wavy transition from a coloured band above to the white page below. */
export const WaveBackground = drawing(360, 72, ({ primary }) => (
  <>
    <Path
      d="M270 34a11 11 0 1 0 22 0a11 11 0 1 0-22 0M306 50a6 6 0 1 0 12 0a6 6 0 1 0-12 0M322 28a8 8 0 1 0 16 0a8 8 0 1 0-16 0"
      fill={primary}
      opacity={0.2}
    />
    <Path d="M0 0h360v14C300 44 250-4 180 14S60 62 0 40Z" fill={primary} />
  </>
));

/** Separates two parts of a page. */
export const WaveSeparator = drawing(240, 16, ({ primary }) => (
  <Path d="M4 8q14.5-12 29 0t29 0 29 0 29 0 29 0 29 0 29 0 29 0" stroke={primary} strokeWidth={2} strokeLinecap="round" opacity={0.5} />
));
