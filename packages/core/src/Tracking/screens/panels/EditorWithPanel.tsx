import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '../../../UI';

interface EditorWithPanelProps {
  title: string;
  /** What was entered before, to take it again with one touch. It keeps its place at the bottom and gives way first when there is little room. */
  panel?: ReactNode;
  children: ReactNode;
}

export function EditorWithPanel({ title, panel, children }: EditorWithPanelProps) {
  const { colors, fonts } = getTheme();
  return (
    <View style={styles.editor}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text type="small" accessibilityRole="header" style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
          {title}
        </Text>
        {children}
      </ScrollView>
      {panel && <View style={styles.panel}>{panel}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  editor: { flex: 1 },
  page: { gap: 16, paddingHorizontal: 16, paddingVertical: 20 },
  title: { textAlign: 'center', marginBottom: 4 },
  panel: { flexShrink: 1000, minHeight: 44, overflow: 'hidden' },
});
