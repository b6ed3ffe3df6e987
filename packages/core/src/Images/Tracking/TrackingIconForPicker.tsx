/*
 * Draws a glyph in a circle, with its subject and its state both read from the icon name. An
 * active icon is white on the primary colour, an inactive one dark on white with a border.
 */
import { getTheme } from '@kelvo/theme';
import Svg, { Circle, type SvgProps } from 'react-native-svg';

import { GlyphPath } from './GlyphPath';
import { type GlyphName } from './glyphs';

/**
 * `satisfies` checks the glyph names without widening the keys, so `PickerSubject` can be derived
 * from them.
 */
const glyphNames = {
  Additional: 'additional',
  Bloating: 'bloating',
  BowelMvmt: 'bowelMovements',
  Food: 'food',
  Fullness: 'fullness',
  Headache: 'headache',
  HeartburnReflux: 'heartburnAndReflux',
  Meds: 'medication',
  Mood: 'moodGood',
  Notes: 'notes',
  Otherpain: 'pain',
  Period: 'period',
  Poop: 'stool0',
  Skin: 'skin',
  Sleep: 'sleep',
  Stomach: 'stomachPain',
  Stress: 'stress',
  TummyPain: 'tummyPain',
  Water: 'water',
  Weight: 'weight',
  Workout: 'workout',
} as const satisfies Record<string, GlyphName>;

/** The circle touches the edges of the SVG, where browsers would clip fractions of a point. */
const whole = { overflow: 'visible' } as const;

export type PickerSubject = keyof typeof glyphNames;
export type PickerIconName = `iCNOverview${PickerSubject}${'Active' | 'Inactive'}`;

/** The round pictures in the type picker of the journal overviews. */
export function TrackingIconForPicker({ name, size = 48, ...drawing }: { name: PickerIconName; size?: number } & SvgProps) {
  const { primary, white, border, dusk } = getTheme().colors;
  const isActive = !name.endsWith('Inactive');
  // The `g` flag lets one call remove both the prefix and the ending: "iCNOverviewFoodInactive"
  // becomes "Food".
  const subject = name.replace(/^iCNOverview|(Ina|A)ctive$/g, '') as PickerSubject;
  // The glyph grows from 24 to 24 * 1.1 = 26.4 units, and (48 - 26.4) / 2 = 10.8 on each side
  // centres it.
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" style={whole} {...drawing}>
      <Circle cx={24} cy={24} r={23} fill={isActive ? primary : white} stroke={isActive ? primary : border} strokeWidth={1.5} />
      <GlyphPath name={glyphNames[subject]} color={isActive ? white : dusk} transform="translate(10.8 10.8) scale(1.1)" />
    </Svg>
  );
}
