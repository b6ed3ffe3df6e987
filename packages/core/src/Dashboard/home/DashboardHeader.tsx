import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { testConstants } from '../../UI/testIds';

interface DashboardHeaderProps {
  title: string;
  onProfilePress: () => void;
  onOpenChat: () => void;
  /** How far the page is scrolled. */
  y: Animated.Value;
}

/** The right side stays free for the tool kit. */
export const DashboardHeader = memo(function DashboardHeader({ title, onProfilePress, onOpenChat, y }: DashboardHeaderProps) {
  const formatMessage = useFormatMessage();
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
      <Animated.Text numberOfLines={1} style={[styles.title, { opacity, fontFamily: getTheme().fonts.semibold }]}>
        {title}
      </Animated.Text>
      <View style={styles.side} />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, flexDirection: 'row', paddingLeft: 4 },
  button: { width: 48, height: 48 },
  // A little more than its third, else the German title is cut on small phones.
  title: { flex: 1, marginHorizontal: -8, textAlign: 'center', color: 'white', fontSize: 16, letterSpacing: -0.5 },
});
