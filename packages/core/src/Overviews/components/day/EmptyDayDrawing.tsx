/*
 * Layers two drawings in one frame. The hill is positioned absolutely and rendered first, so it
 * lies behind the journal. It is stretched without regard to its proportions, and the frame is
 * hidden from screen readers.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../../../Images';

/**
 * Outlines the book and the pencil; the hill takes its colour from the theme instead.
 */
const ink = '#150B2C';

/**
 * Later shapes cover earlier ones, so the order matters: cover, pages, fold, writing, pencil. The
 * pencil is drawn upright with its tip at 0,0, then turned by 38 degrees and moved, which puts the
 * tip at 174,66.
 */
const Journal = drawing(260, 130, () => (
  <>
    <G stroke={ink} strokeWidth={2} strokeLinejoin="round" strokeLinecap="round">
      <Path d="M33 20v85c30-9 66-8 90 6 24-14 60-15 90-6V20" fill="#F5D176" />
      <Path d="M40 13c28-9 62-8 83 6 21-14 55-15 83-6v84c-28-9-62-8-83 6-21-14-55-15-83-6Z" fill="#fff" />
      <Path d="M123 19v84" />
    </G>
    <Path
      d="M56 31c18-4 36-3 50 3M56 49c18-4 36-3 50 3M56 67c18-4 30-3.5 40-1M140 34c10-4 18-6 28-6"
      stroke="#DADAED"
      strokeWidth={5}
      strokeLinecap="round"
    />
    <G transform="translate(174 66) rotate(38)" stroke={ink} strokeWidth={2} strokeLinejoin="round">
      <Path d="M-6-62h12v50L0 0l-6-12Z" fill="#F5D176" />
      <Path d="M-6-62h12v-7a6 6 0 0 0-12 0Z" fill="#FFAFA4" />
      <Path d="M-6-12h12L0 0Z" fill="#fff" />
    </G>
    <Circle cx={12} cy={40} r={5} fill="#F5D176" />
    <Circle cx={24} cy={16} r={3} fill="#FFAFA4" />
    <Circle cx={238} cy={28} r={4} fill="#DADAED" />
  </>
));

/** An open journal on a hill that reaches from edge to edge. Its height adapts to the space that the texts leave. */
export function EmptyDayDrawing() {
  return (
    <View aria-hidden style={styles.frame}>
      <Svg width="100%" height="60%" viewBox="0 0 375 100" preserveAspectRatio="none" style={styles.hill}>
        <Path d="M0 46C92-12 283-12 375 46v52C283 40 92 40 0 98Z" fill={getTheme().colors.primary} />
      </Svg>
      <View style={styles.journal}>
        <Journal width="100%" height="100%" />
      </View>
    </View>
  );
}

/**
 * The percentages refer to the frame: at its greatest height of 180, the journal is 153 high and
 * the hill 108.
 */
const styles = StyleSheet.create({
  frame: { flexBasis: 100, flexGrow: 1, maxHeight: 180 },
  journal: { height: '85%' },
  hill: { position: 'absolute', bottom: 0 },
});
