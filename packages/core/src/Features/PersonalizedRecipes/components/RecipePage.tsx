import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryStatusBar, useInsets } from '../../../UI/layouts';

/** A page whose status bar has the same colour as the top bar. */
export function RecipePage({ children, testID }: { children: ReactNode; testID?: string }) {
  const { colors } = getTheme();
  const { top } = useInsets();
  return (
    <View testID={testID} style={[styles.page, { backgroundColor: colors.white }]}>
      <PrimaryStatusBar />
      <View style={{ height: top, backgroundColor: colors.primary }} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
