import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { prefersReducedMotion } from '../../UI/prefersReducedMotion';

interface RisingButtonProps {
  isShown: boolean;
  disabled: boolean;
  text: string;
  onPress: () => void;
}

/** A button that is invisible until `isShown` is true, and then springs up. Its space is reserved from the start. */
export function RisingButton({ isShown, disabled, text, onPress }: RisingButtonProps) {
  const { colors, fonts } = getTheme();
  const [place] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    if (isShown && !prefersReducedMotion()) {
      Animated.spring(place, { toValue: 1, useNativeDriver: Platform.OS !== 'web' }).start();
    } else {
      place.setValue(isShown ? 1 : 0);
    }
  }, [isShown, place]);
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [20, 0] });
  return (
    <Animated.View aria-hidden={!isShown} style={{ opacity: place, transform: [{ translateY }] }}>
      <Button
        testID="app_rating_send"
        disabled={disabled || !isShown}
        onPress={onPress}
        style={[styles.button, { backgroundColor: colors.primary }]}
      >
        <Text style={[styles.text, { color: colors.white, fontFamily: fonts.sourceCodeProSemiBold }, disabled && styles.busy]}>{text}</Text>
      </Button>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 48, borderRadius: 6, paddingHorizontal: 16 },
  text: { fontSize: 15, textAlign: 'center' },
  busy: { opacity: 0.8 },
});
