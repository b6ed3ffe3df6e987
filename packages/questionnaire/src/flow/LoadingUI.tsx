import { getTheme } from '@kelvo/theme';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

export function LoadingUI() {
  const { colors } = getTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      <ActivityIndicator size="large" color={colors.primary} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
