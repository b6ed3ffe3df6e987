import { getTheme } from '@kelvo/theme';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { useInsets } from '../../../UI/layouts';

/** Below a status bar in the colour of the top bar. */
export function RecipePage({ children, testID }: { children: ReactNode; testID?: string }) {
  const { colors } = getTheme();
  const { top } = useInsets();
  return (
    <View testID={testID} style={[styles.page, { backgroundColor: colors.white }]}>
      {useIsFocused() && <StatusBar barStyle="light-content" translucent={false} backgroundColor={colors.primary} />}
      <View style={{ height: top, backgroundColor: colors.primary }} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
