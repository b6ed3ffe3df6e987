/*
 * Turns an icon name from the database package into a drawing. The name is looked up in a table of
 * glyphs, and `GlyphPath` draws the result in one colour inside a 24 by 24 view box. Names for
 * single entries and names for categories go through the same table.
 */
import { type TrackingCategoryIcon, type TrackingTypeIcon } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import Svg, { type SvgProps } from 'react-native-svg';

import { GlyphPath } from './GlyphPath';
import { type GlyphName } from './glyphs';

export type TrackingIconName = TrackingTypeIcon | TrackingCategoryIcon;

/**
 * The `Record` type demands an entry for each name, so a new icon name in the database package
 * fails the type check until it gets a glyph here. Several names may share a glyph, as `iCNNotes`
 * and `iCNTrackingNotes` do.
 */
const glyphNames: Record<TrackingIconName, GlyphName> = {
  iCNAdditionalSymptoms: 'additional',
  iCNBloating: 'bloating',
  iCNFood: 'food',
  iCNFullStomach: 'fullness',
  iCNHeadache: 'headache',
  iCNHeartburn: 'flame',
  iCNMedication: 'medication',
  iCNMoodAwful: 'moodAwful',
  iCNMoodEmpty: 'moodEmpty',
  iCNMoodGood: 'moodGood',
  iCNMoodNotGood: 'moodNotGood',
  iCNMoodOkay: 'moodOkay',
  iCNMoodVeryGood: 'moodVeryGood',
  iCNNotes: 'notes',
  iCNOtherPain: 'pain',
  iCNPeriod: 'period',
  iCNReflux: 'reflux',
  iCNSkin: 'skin',
  iCNSleep: 'sleep',
  iCNStomachPain: 'stomachPain',
  iCNStress: 'stress',
  iCNTummypain: 'tummyPain',
  iCNWater: 'water',
  iCNWeight: 'weight',
  iCNWorkout: 'workout',
  poop0: 'stool0',
  poop1: 'stool1',
  poop2: 'stool2',
  poop3: 'stool3',
  poop4: 'stool4',
  poop5: 'stool5',
  poop6: 'stool6',
  poop7: 'stool7',
  poop8: 'stool8',
  iCNTrackingAdditionalSymptoms: 'additional',
  iCNTrackingDigestive: 'bowel',
  iCNTrackingFood: 'food',
  iCNTrackingHeartburnAndReflux: 'heartburnAndReflux',
  iCNTrackingMeds: 'medication',
  iCNTrackingMental: 'moodGood',
  iCNTrackingNotes: 'notes',
  iCNTrackingPain: 'pain',
  iCNTrackingPeriod: 'period',
  iCNTrackingPoop: 'stool0',
  iCNTrackingSkin: 'skin',
  iCNTrackingSleep: 'sleep',
  iCNTrackingStomach: 'stomach',
  iCNTrackingWater: 'water',
  iCNTrackingWeight: 'weight',
  iCNTrackingWorkout: 'workout',
};

/** Draws the icon that `trackingIconFrom` or `trackingCategoryIconFrom` names. Screen readers skip it, so it needs a text beside it. */
export function TrackingIcon({
  name,
  size = 32,
  color = getTheme().colors.mediumGrey,
  ...drawing
}: { name: TrackingIconName; size?: number; color?: string } & Omit<SvgProps, 'color'>) {
  // The view box stays at 24 whatever the size, so lines grow with the icon: at size 32 a stroke
  // of 1.6 becomes about 2.1. The spread comes last, so a caller's `width`, `viewBox` or
  // `aria-hidden` replaces the value set here.
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none" {...drawing}>
      <GlyphPath name={glyphNames[name]} color={color} />
    </Svg>
  );
}
