import { getTheme } from '@kelvo/theme';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Layer } from '../../UI';

/** Takes all touches, and the back key, while a save runs. Most are over before it can be seen. */
export function SavingOverlay({ isVisible }: { isVisible: boolean }) {
  const { white, primary } = getTheme().colors;
  return (
    <Layer isVisible={isVisible}>
      <View style={styles.screen}>
        <View style={[styles.square, { backgroundColor: white }]}>
          <ActivityIndicator size="large" color={primary} />
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.32)' },
  square: { width: 88, height: 88, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
