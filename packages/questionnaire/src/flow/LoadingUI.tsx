import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@kelvo/core/UI/loading';

export function LoadingUI() {
  const { colors } = getTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      <Loading size="large" color={colors.primary} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
