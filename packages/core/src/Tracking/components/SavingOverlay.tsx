import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Layer } from '../../UI/modals';
import { Loading } from '../../UI/loading';

/** Takes all touches, and the back key, while a save runs. */
export function SavingOverlay({ isVisible }: { isVisible: boolean }) {
  return (
    <Layer isVisible={isVisible} animationType="none">
      <Wait />
    </Layer>
  );
}

/** Most saves are over before it can be seen. */
function Wait() {
  const { white, primary } = getTheme().colors;
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, delay: 300, duration: 200, useNativeDriver: false }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.screen, { opacity }]}>
      <View style={[styles.square, { backgroundColor: white }]}>
        <Loading size="large" color={primary} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.32)' },
  square: { width: 88, height: 88, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
