import { labelFromTrackingCategoryType, type TrackingCategory } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI';

interface EditorPageProps {
  category: TrackingCategory;
  children: ReactNode;
}

/** The editor of a category: its name, and below it what the user answers. Small screens scroll it. */
export function EditorPage({ category, children }: EditorPageProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const label = labelFromTrackingCategoryType(category);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Text type="small" accessibilityRole="header" style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
        {label && formatMessage(label)}
      </Text>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 20 },
  title: { textAlign: 'center', marginBottom: 20 },
});
