/*
 * Draws a one-line section title on a grey bar of fixed height, which is exported so that row
 * positions can be calculated without measuring.
 */
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../text';

export const SECTION_HEADER_HEIGHT = 36;

/**
 * Memoised on a single string, so a parent's re-render with the same title skips it.
 */
export const SectionHeader = memo(function SectionHeader({ title }: { title: string }) {
  const { colors } = getTheme();
  return (
    <View style={[styles.header, { backgroundColor: colors.ultraLightGrey }]}>
      <Text type="small" accessibilityRole="header" numberOfLines={1} style={{ color: colors.darkGrey }}>
        {title}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({ header: { height: SECTION_HEADER_HEIGHT, justifyContent: 'center', paddingHorizontal: 12 } });
