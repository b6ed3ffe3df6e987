import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { QuizBottom } from '../../Images/Articles';

/** The coloured lower part of a page, with a wave as its upper edge. */
export const Wave = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={styles.part}>
    <QuizBottom color={color} width="100%" height={HEIGHT} preserveAspectRatio="none" />
    <View style={[styles.block, { backgroundColor: color }]}>{children}</View>
  </View>
);

const HEIGHT = 40;

const styles = StyleSheet.create({
  part: { flexGrow: 1 },
  // Overlaps the wave by one point, because otherwise a thin line is visible between them.
  block: { flexGrow: 1, marginTop: -1 },
});
