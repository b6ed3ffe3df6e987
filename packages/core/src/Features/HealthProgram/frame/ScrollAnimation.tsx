/*
 * Couples a scroll view to a header that lies on top of it. One animated value, `offset`, follows
 * the scroll position, and the header's height and the opacity of both its versions are
 * interpolated from it. The full header fades out while the height shrinks, and the single line
 * fades in after that. Scrolling changes no React state, so it does not render the page again.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useUserGroups } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';
import { Header } from './Header';

interface ScrollAnimationProps {
  title: string;
  /** Replaces the full header once the user has scrolled. */
  preTitle: string;
  introText: string;
  /** 0 to 1 */
  progress?: number;
  onMenuPress: () => void;
  renderContent: () => ReactNode;
  bgColor?: string;
  testID?: string;
}

/**
 * The height that remains after scrolling. It must stay below both values of `full`, because
 * `distance` has to be positive for the input ranges to ascend.
 */
const COLLAPSED = 60;
/**
 * Stops the interpolation at the ends of its range. Without it, a header of 120 would have shrunk
 * to 30 at an offset of 90.
 */
const clamp = 'clamp' as const;

/**
 * A page whose header shrinks to one line while the user scrolls. The header is positioned over the content: if both shared the height, a
 * short content would jump back as soon as the header shrinks.
 */
export function ScrollAnimation(props: ScrollAnimationProps) {
  const { title, preTitle, introText, progress, onMenuPress, renderContent, bgColor, testID } = props;
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const { userInFlareUp } = useUserGroups();
  const full = userInFlareUp ? 100 : 120;
  // With a full height of 120 the distance is 60. At an offset of 30 the header is 90 high and
  // half faded; at 60 it is 60 high and the full version is invisible. The single line then
  // appears between 60 and 120.
  const distance = full - COLLAPSED;
  // Created once and kept in state, so that a new render neither resets the position nor
  // disconnects the handler below.
  const [offset] = useState(() => new Animated.Value(0));
  // The native driver can't animate `height`, which is a layout property, so the animation has to
  // run in JavaScript.
  const [onScroll] = useState(() => Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: false }));
  // An empty string also falls back to the primary colour.
  const backgroundColor = bgColor || colors.primary;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <Animated.ScrollView
        testID={testID}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[styles.content, { paddingTop: full }]}
      >
        <View style={[styles.sheet, { backgroundColor: colors.white }]}>{renderContent()}</View>
      </Animated.ScrollView>
      <Animated.View
        style={[
          styles.header,
          {
            backgroundColor,
            height: offset.interpolate({ inputRange: [0, distance], outputRange: [full, COLLAPSED], extrapolate: clamp }),
          },
        ]}
      >
        <Animated.View
          style={{ height: full, opacity: offset.interpolate({ inputRange: [0, distance], outputRange: [1, 0], extrapolate: clamp }) }}
        >
          <Header
            title={title}
            superTitle={formatMessage({ id: 'ibd.disease.pre_title' })}
            subTitle={introText}
            progress={progress}
            onMenuPress={onMenuPress}
          />
        </Animated.View>
        <Animated.View
          aria-hidden
          style={[styles.line, { opacity: offset.interpolate({ inputRange: [distance, full], outputRange: [0, 1], extrapolate: clamp }) }]}
        >
          <Text numberOfLines={1} style={[styles.preTitle, { fontFamily: fonts.semibold }]}>
            {preTitle}
          </Text>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/**
 * `header` clips its content, because the full version inside keeps its height while the header
 * shrinks. `line` lies above the full version and ignores touches, so that presses reach the menu
 * button below it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  sheet: {
    flexGrow: 1,
    paddingBottom: 24,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    overflow: 'hidden',
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.1)',
  },
  header: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  line: { position: 'absolute', top: 0, left: 0, right: 0, height: COLLAPSED, pointerEvents: 'none' },
  preTitle: { marginTop: 15, marginLeft: 15, marginRight: 100, fontSize: 18, lineHeight: 26, color: 'white' },
});
