/*
 * Draws the top bar of the Home tab with two buttons and a title that fades as the page scrolls.
 * The scroll position arrives as an animated value, so the fading needs no re-render.
 */
import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { testConstants } from '../../UI/testIds';

interface DashboardHeaderProps {
  title: string;
  /**
   * Should keep its identity between renders, like `onOpenChat`; a new function would defeat the
   * `memo`.
   */
  onProfilePress: () => void;
  onOpenChat: () => void;
  /** How far the page is scrolled. */
  y: Animated.Value;
}

/** The header of the Home tab. Its right side stays free for the button of the toolkit. */
export const DashboardHeader = memo(function DashboardHeader({ title, onProfilePress, onOpenChat, y }: DashboardHeaderProps) {
  const formatMessage = useFormatMessage();
  const isNarrow = useWindowDimensions().width < 360;
  // The opacity is 0.9 at the top, 0.45 at 100 and 0 from 200 on. The clamp stops it from turning
  // negative further down.
  const opacity = y.interpolate({ inputRange: [0, 200], outputRange: [0.9, 0], extrapolateRight: 'clamp' });
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Button
          testID={testConstants.dashboard.profileButtonID}
          accessibilityLabel={formatMessage({ id: '_common.profile' })}
          onPress={onProfilePress}
          style={styles.button}
        >
          <Icon name="account" color="white" />
        </Button>
        <Button testID="dashboard_chat_button" accessibilityLabel="Chat" onPress={onOpenChat} style={styles.button}>
          <Icon name="chat" color="white" />
        </Button>
      </View>
      <Animated.Text numberOfLines={1} style={[styles.title, isNarrow && styles.small, { opacity, fontFamily: getTheme().fonts.semibold }]}>
        {title}
      </Animated.Text>
      <View style={styles.toolkit} />
    </View>
  );
});

/**
 * The left side is exactly full: 4 of padding and two buttons of 48 make 100. Together with the
 * 108 on the right, a screen of 360 leaves 152 for the title.
 */
const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { width: 100, flexDirection: 'row', paddingLeft: 4 },
  toolkit: { width: 108 },
  button: { width: 48, height: 48 },
  title: { flex: 1, textAlign: 'center', color: 'white', fontSize: 16, letterSpacing: -0.5 },
  small: { fontSize: 14 },
});
