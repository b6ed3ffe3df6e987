import { getTheme } from '@kelvo/theme';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';

import { type AlertType } from '../../Dashboard';
import { Icon, type IconName } from '../../UI/icons';
import { Text } from '../../UI/text';
import { useInsets } from '../../UI/useInsets';
import { prefersReducedMotion } from '../../UI/prefersReducedMotion';

export interface InAppAlert {
  type: AlertType;
  title: string;
  message: string;
}

const SHOWN_MS = 4000;
const MOVING_MS = 250;
/** In pixels. A touch that moves further down than this doesn't close the alert. */
const DOWNWARDS = 12;

const kinds: Record<AlertType, { icon: IconName; size: number; color: 'primary' | 'riskyYellow' | 'orangeRed' }> = {
  success: { icon: 'trophy', size: 36, color: 'primary' },
  error: { icon: 'close', size: 36, color: 'orangeRed' },
  warn: { icon: 'clock', size: 36, color: 'riskyYellow' },
  info: { icon: 'correct', size: 24, color: 'primary' },
};

/** Slides in from the top. Closes by itself, or after a tap or a swipe upwards. */
export function AlertBanner({ alert: { type, title, message }, onClosed }: { alert: InAppAlert; onClosed: () => void }) {
  const { top } = useInsets();
  const { colors, fonts } = getTheme();
  const { icon, size, color } = kinds[type];
  const [place] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  const isClosed = useRef(false);
  const close = () => {
    if (!isClosed.current) {
      isClosed.current = true;
      onClosed();
    }
  };
  const touchedAt = useRef(0);
  const release = (event: GestureResponderEvent) => {
    event.preventDefault(); // otherwise the browser's click would follow after the alert has closed, and press the control below it
    const isHeldBack = event.nativeEvent.pageY - touchedAt.current > DOWNWARDS;
    if (!isHeldBack) {
      close();
    }
  };

  const end = useEffectEvent(close);
  useEffect(() => {
    const move = (toValue: number) =>
      Animated.timing(place, { toValue, duration: prefersReducedMotion() ? 0 : MOVING_MS, useNativeDriver: Platform.OS !== 'web' });
    move(1).start();
    const timer = setTimeout(() => {
      move(0).start(() => end());
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [place]);

  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [-160, 0] });
  return (
    <Animated.View
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) => {
        touchedAt.current = nativeEvent.pageY;
      }}
      onResponderRelease={release}
      testID="in_app_alert"
      role="alert"
      style={[styles.banner, { paddingTop: top + 12, backgroundColor: colors[color], transform: [{ translateY }] }]}
    >
      <Icon name={icon} size={size} color={colors.white} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, { color: colors.white, fontFamily: fonts.semibold }]}>
          {title}
        </Text>
        <Text numberOfLines={3} style={[styles.message, { color: colors.white }]}>
          {message}
        </Text>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1000,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 14,
    cursor: 'pointer',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
  },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22 },
  message: { fontSize: 14, lineHeight: 20 },
});
