import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Layer } from '../../UI/modals';
import { Loading } from '../../UI/loading';

/** Blocks all touches and the back key while a save is running. */
export function SavingOverlay({ isVisible }: { isVisible: boolean }) {
  return (
    <Layer isVisible={isVisible} animationType="none">
      <Wait />
    </Layer>
  );
}

/** A loading indicator that fades in late, so that most saves end before it is visible. */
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
