/*
 * Shows a title bar that opens and closes the explanation below it by animating the panel's
 * height. The body is rendered even while closed, and the panel's hidden overflow cuts it off.
 * That way its height is measured before it is needed, and `toggle` reads the measurement to find
 * the height to open to.
 */
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ReorderingIllustration } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';

/**
 * The height of the title and of the closed panel. Both must match, or part of the body would show
 * or the title would be cut off.
 */
const CLOSED = 60;

/** A collapsible explanation of how to reorder the rows. */
export function TrackingReorderingExplanationView() {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const { width } = useWindowDimensions();
  const [isExpanded, setExpanded] = useState(false);
  const [height] = useState(() => new Animated.Value(CLOSED));
  // A ref, because a new measurement needs no render: the next toggle reads it.
  const bodyHeight = useRef(0);

  const toggle = () => {
    setExpanded(!isExpanded);
    // `isExpanded` still has its value from before the tap, so true means closing. With a body of
    // 300, opening goes to 360.
    Animated.spring(height, { toValue: isExpanded ? CLOSED : CLOSED + bodyHeight.current, useNativeDriver: false }).start();
  };
  const expanded: object = { 'aria-expanded': isExpanded };
  return (
    <Animated.View style={[styles.panel, { height }]}>
      <Button {...expanded} onPress={toggle} style={styles.title}>
        <Text type="small" style={{ color: colors.primaryDark, fontFamily: fonts.medium }}>
          {formatMessage({ id: 'addtracking.categories.howToChangeOrder' })}
        </Text>
        <View style={isExpanded && styles.up}>
          <Icon name="chevronDown" size={18} color={colors.primaryDark} />
        </View>
      </Button>
      <View
        aria-hidden={!isExpanded}
        onLayout={({ nativeEvent }) => {
          // Includes the bottom padding. Views don't shrink by default in React Native, so the
          // closed panel doesn't reduce this height.
          bodyHeight.current = nativeEvent.layout.height;
        }}
        style={styles.body}
      >
        <Text type="small" style={[styles.text, { color: colors.darkGrey }]}>
          {formatMessage({ id: 'addtracking.categories.toChangeOrderOfYourTrackings' })}
        </Text>
        <ReorderingIllustration width={width} height={(width * 41) / 75} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  title: { height: CLOSED, flexDirection: 'row', gap: 6 },
  up: { transform: [{ rotate: '180deg' }] },
  body: { paddingBottom: 12 },
  text: { fontSize: 13, textAlign: 'center', paddingHorizontal: 24 },
});
