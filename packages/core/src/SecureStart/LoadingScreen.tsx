import { SCREEN_WIDTH, useTheme } from '@kelvo/theme';
import { StatusBar, StyleSheet, View } from 'react-native';

import { Text } from '../UI/text';
import { Logo } from './Logo';
import { Spinner } from '../UI/loading';

export function LoadingScreen({ message }: { message?: string }) {
  const { colors, spacing } = useTheme().theme;
  return (
    <View testID="loading_screen" style={[styles.screen, { backgroundColor: colors.ice }]}>
      <StatusBar backgroundColor={colors.ice} barStyle="dark-content" />
      <View style={styles.upper} aria-live="polite">
        {message ? (
          <Text type="header3" gutterBottom style={[styles.message, { maxWidth: SCREEN_WIDTH - spacing.lg }]}>
            {message}
          </Text>
        ) : null}
      </View>
      <Logo style={{ marginBottom: spacing.md }} />
      <Spinner color={colors.primary} />
      <View style={styles.lower} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  upper: { flex: 1, justifyContent: 'flex-end' },
  lower: { flex: 1 },
  message: { textAlign: 'center' },
});
