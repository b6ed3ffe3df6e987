import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface DetailViewCellContainerProps {
  /** The space above and below the content. */
  spacing: number;
  isLast: boolean;
  children: ReactNode;
}

/** A row of a list, with a line below it unless it is the last one. */
export const DetailViewCellContainer = ({ spacing, isLast, children }: DetailViewCellContainerProps) => (
  <View style={{ paddingTop: spacing }}>
    <View style={styles.row}>{children}</View>
    <View style={[styles.end, { height: spacing }, !isLast && { borderBottomWidth: 0.5, borderColor: getTheme().colors.mediumGrey }]} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', marginHorizontal: 18, gap: 12 },
  end: { marginHorizontal: 12 },
});
