import { labelFromTrackingCategoryType, type TrackingCategory } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

interface EditorPageProps {
  category: TrackingCategory;
  /** The heading, if it differs from the category's name. */
  title?: string;
  /** A list of earlier entries that can be added again with one tap. It stays at the bottom, and shrinks first when space is short. */
  panel?: ReactNode;
  children: ReactNode;
}

/** The layout of a category's editor: its name as a heading, and below it the questions, which scroll on small screens. */
export function EditorPage({ category, title, panel, children }: EditorPageProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const label = labelFromTrackingCategoryType(category);
  return (
    <View style={styles.editor}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text type="small" accessibilityRole="header" style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
          {title ?? (label && formatMessage(label))}
        </Text>
        {children}
      </ScrollView>
      {panel && <View style={styles.panel}>{panel}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { flex: 1 },
  page: { flexGrow: 1, gap: 16, paddingHorizontal: 16, paddingVertical: 20 },
  title: { textAlign: 'center', marginBottom: 4 },
  panel: { flexShrink: 1000, minHeight: 44, overflow: 'hidden' },
});
