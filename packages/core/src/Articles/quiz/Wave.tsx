import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { QuizBottom } from '../../Images/Articles';

/** The coloured lower part of a page. What it holds begins on the wave. */
export const Wave = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={styles.part}>
    <QuizBottom color={color} width="100%" height={HEIGHT} preserveAspectRatio="none" />
    <View style={[styles.block, { backgroundColor: color }]}>{children}</View>
  </View>
);

const HEIGHT = 40;

const styles = StyleSheet.create({
  part: { flexGrow: 1 },
  // One point of overlap, or a hairline shines through.
  block: { flexGrow: 1, marginTop: -1 },
});
