import { getTheme } from '@kelvo/theme';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { useInsets } from '../useInsets';
import { Text } from '../text';

export interface SnackbarProps {
  isVisible: boolean;
  /** Asks the parent to hide the snackbar. Must be the same function in each render, because a new one restarts the timer. */
  onDismiss: () => void;
  children?: ReactNode;
  actions?: readonly { label: string; onPress: () => void }[];
  /** In ms. With `Infinity`, the snackbar stays until the parent hides it. */
  duration?: number;
}

/** A message at the bottom of the screen. The screen around it stays usable. */
export function Snackbar({ isVisible, onDismiss, children, actions = [], duration = 4000 }: SnackbarProps) {
  const { colors, fonts } = getTheme();
  const insets = useInsets();
  const [isHidden, setHidden] = useState(!isVisible);
  if (isVisible && isHidden) {
    setHidden(false);
  }
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let isCurrent = true;
    const fade = Animated.timing(shown, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? 200 : 100,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => {
      if (!finished || !isCurrent) {
        return;
      }
      if (!isVisible) {
        setHidden(true);
      } else if (Number.isFinite(duration)) {
        timer = setTimeout(onDismiss, duration);
      }
    });
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [shown, isVisible, duration, onDismiss]);

  if (isHidden) {
    return null;
  }
  const scale = isVisible ? shown.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] }) : 1;
  return (
    <View style={[styles.place, { paddingBottom: insets.bottom + 16 }]}>
      <Animated.View accessibilityRole="alert" style={[styles.card, { opacity: shown, transform: [{ scale }] }]}>
        <Text style={[styles.message, { color: colors.white }]}>{children}</Text>
        {actions.length > 0 && (
          <View style={styles.actions}>
            {actions.map(({ label, onPress }) => (
              <Touchable key={label} hitSlop={8} onPress={onPress} style={styles.action}>
                <Text type="small" style={[styles.label, { color: colors.primary, fontFamily: fonts.semibold }]}>
                  {label}
                </Text>
              </Touchable>
            ))}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingHorizontal: 16, zIndex: 100, pointerEvents: 'box-none' },
  card: {
    padding: 16,
    gap: 8,
    borderRadius: 8,
    backgroundColor: '#201c29',
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 0.3,
    shadowRadius: 8,
    elevation: 6,
  },
  message: { fontSize: 14, lineHeight: 22 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  action: { minHeight: 36, justifyContent: 'center' },
  label: { textTransform: 'uppercase' },
});
