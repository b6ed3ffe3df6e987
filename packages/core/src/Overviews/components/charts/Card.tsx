import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CARD_MARGIN } from './frame';

/** The white card behind a chart. The padding belongs to it: otherwise, WebKit doesn't erase old labels that overlapped the card's edge. */
export const Card = ({ children }: { children: ReactNode }) => (
  <View style={styles.room}>
    <View style={[styles.card, { backgroundColor: getTheme().colors.white }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  room: { paddingHorizontal: CARD_MARGIN, paddingBottom: 20 },
  card: { shadowColor: '#000', shadowOffset: { width: 0, height: 2 }, shadowOpacity: 0.15, shadowRadius: 6 },
});
