import { getTheme } from '@kelvo/theme';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type GestureResponderEvent,
  type ViewStyle,
} from 'react-native';

import { useInsets } from '../useInsets';
import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

export interface SheetProps {
  isOpen: boolean;
  /** Called when the user drags the sheet down, taps outside of it or presses the phone's back key. */
  onClose: () => void;
  /** What a screen reader calls the sheet. */
  label?: string;
  children?: ReactNode;
  testID?: string;
}

/** A flick of at least this speed, in points per millisecond, closes the sheet, however short the flick is. */
const FLICK = 0.8;

/** A sheet that slides in from below. The user can drag it away by its handle. Long content needs its own scroll view. */
export function Sheet({ isOpen, onClose, label, children, testID }: SheetProps) {
  const { colors } = getTheme();
  const { height: windowHeight } = useWindowDimensions();
  const insets = useInsets();
  const [isPresent, setPresent] = useState(isOpen);
  if (isOpen && !isPresent) {
    setPresent(true);
  }
  /** How far the sheet is below its open position, in points. */
  const [offset] = useState(() => new Animated.Value(windowHeight));
  const height = useRef(0);
  const drag = useRef({ from: 0, last: 0, time: 0, speed: 0 });

  const slide = (toValue: number, done?: () => void) => {
    Animated.timing(offset, { toValue, duration: 220, easing: Easing.out(Easing.cubic), useNativeDriver: Platform.OS !== 'web' }).start(
      ({ finished }) => {
        if (finished) {
          done?.();
        }
      },
    );
  };
  useEffect(() => {
    if (isOpen) {
      slide(0);
    } else {
      slide(windowHeight, () => {
        setPresent(false);
      });
    }
    // `windowHeight` is no dependency, because resizing the window must not move the sheet.
    // eslint-disable-next-line react/exhaustive-deps
  }, [isOpen]);

  const grab = ({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) => {
    drag.current = { from: pageY, last: pageY, time: timestamp, speed: 0 };
  };
  const pull = ({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) => {
    const { from, last, time } = drag.current;
    drag.current = { from, last: pageY, time: timestamp, speed: (pageY - last) / Math.max(1, timestamp - time) };
    offset.setValue(Math.max(0, pageY - from));
  };
  const letGo = () => {
    const { from, last, speed } = drag.current;
    slide(0);
    if (last - from > height.current / 3 || speed > FLICK) {
      onClose();
    }
  };

  return (
    <Layer isVisible={isPresent} isLeaving={!isOpen} onBack={onClose} label={label} animationType="none">
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { opacity: offset.interpolate({ inputRange: [0, windowHeight], outputRange: [1, 0], extrapolate: 'clamp' }) },
        ]}
      >
        <Backdrop color={colors.blackOpacity40} onPress={onClose} />
      </Animated.View>
      <Animated.View
        testID={testID}
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height;
        }}
        style={[styles.sheet, { backgroundColor: colors.white, paddingBottom: insets.bottom, transform: [{ translateY: offset }] }]}
      >
        <View
          aria-hidden
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={grab}
          onResponderMove={pull}
          onResponderRelease={letGo}
          onResponderTerminate={letGo}
          style={styles.handle}
        >
          <View style={[styles.grip, { backgroundColor: colors.mediumGrey }]} />
        </View>
        {children}
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, maxHeight: '90%', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  // Without `userSelect: 'none'`, dragging the handle with a mouse would select text.
  handle: { alignItems: 'center', padding: 12, touchAction: 'none', userSelect: 'none', cursor: 'grab' } as unknown as ViewStyle,
  grip: { width: 40, height: 4, borderRadius: 2 },
});
