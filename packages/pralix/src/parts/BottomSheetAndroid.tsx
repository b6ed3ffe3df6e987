import { onBackPress } from '@kelvo/platform/backButton';
import { refuseTaps } from '@kelvo/platform/touches';
import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useState, type Ref } from 'react';
import {
  Animated,
  Modal,
  PanResponder,
  StyleSheet,
  TouchableOpacity,
  View,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { Text } from '../Text';

export interface SheetSettings {
  animationType?: 'none' | 'slide' | 'fade';
  /** The height to which the sheet shrinks before it disappears. */
  minClosingHeight?: number;
  duration?: number;
  closeOnDragDown?: boolean;
  closeOnPressMask?: boolean;
  closeOnPressBack?: boolean;
  closeOnButtonPress?: boolean;
  customStyles?: { wrapper?: StyleProp<ViewStyle>; container?: StyleProp<ViewStyle> };
  onClose?: () => void;
}

export interface BottomSheetAndroidProps extends SheetSettings {
  ref?: Ref<SheetHandle>;
  options: string[];
  onPressWithIndex: (index: number) => void;
  cancelButtonIndex?: number;
  buttonHeight?: number;
}

export interface SheetHandle {
  open(): void;
  close(): void;
}

const useNativeDriver = false; // the native driver can't animate heights

export function BottomSheetAndroid(props: BottomSheetAndroidProps) {
  const { ref, options, onPressWithIndex, cancelButtonIndex, buttonHeight = 0, animationType = 'none', customStyles } = props;
  const { minClosingHeight = 0, duration = 300, closeOnDragDown, closeOnPressMask, closeOnPressBack, closeOnButtonPress, onClose } = props;
  const [isVisible, setIsVisible] = useState(false);
  const [sheetHeight] = useState(() => (buttonHeight ? buttonHeight * options.length + 30 : 300));
  const [height, drag] = useMemo(() => [new Animated.Value(0), new Animated.Value(0)], []);

  const open = () => {
    refuseTaps();
    setIsVisible(true);
    Animated.timing(height, { toValue: sheetHeight, duration, useNativeDriver }).start();
  };
  const close = () => {
    refuseTaps();
    Animated.timing(height, { toValue: minClosingHeight, duration, useNativeDriver }).start(({ finished }) => {
      if (finished) {
        drag.setValue(0);
        setIsVisible(false);
        height.setValue(0);
        onClose?.();
      }
    });
  };
  useImperativeHandle(ref, () => ({ open, close }));

  const back = () => {
    if (closeOnPressBack) {
      close();
    }
  };
  const takeBack = useEffectEvent(() => {
    back();
    return true; // The sheet covers the screen, so the screen must not handle the back press.
  });
  useEffect(() => (isVisible ? onBackPress(() => takeBack()) : undefined), [isVisible]);

  const letGo = (_: unknown, { dy }: PanResponderGestureState) => {
    if (dy > sheetHeight / 4) {
      close();
    } else {
      Animated.spring(drag, { toValue: 0, useNativeDriver }).start();
    }
  };
  const pan = PanResponder.create({
    onStartShouldSetPanResponder: () => !!closeOnDragDown,
    onPanResponderMove: (_, { dy }) => {
      drag.setValue(Math.max(0, dy));
    },
    onPanResponderRelease: letGo,
    onPanResponderTerminate: letGo,
  });
  const choose = (index: number) => {
    if (index === cancelButtonIndex) {
      close();
      return;
    }
    onPressWithIndex(index);
    if (closeOnButtonPress) {
      close();
    }
  };
  // The mask is not a button, because the focus would start on it when the sheet opens. `object` is needed because React Native's types
  // lack `onClick` and the label of a modal.
  const mask: object = { onClick: closeOnPressMask ? close : undefined };
  const name: object = { 'aria-label': options.join(', ') };
  return (
    <Modal {...name} transparent visible={isVisible} animationType={animationType} onRequestClose={back}>
      <View style={[styles.wrapper, customStyles?.wrapper]}>
        <View {...mask} aria-hidden style={styles.mask} />
        <Animated.View
          {...pan.panHandlers}
          role="menu"
          style={[styles.container, { height, transform: [{ translateY: drag }] }, customStyles?.container]}
        >
          {options.map((option, index) => (
            <TouchableOpacity
              key={index}
              role="menuitem"
              activeOpacity={0.6}
              style={[styles.button, { height: buttonHeight }]}
              onPress={() => {
                choose(index);
              }}
            >
              <Text style={styles.text}>{option}</Text>
            </TouchableOpacity>
          ))}
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  wrapper: { flex: 1, backgroundColor: '#00000077' },
  mask: { flex: 1 },
  container: { width: '100%', overflow: 'hidden', backgroundColor: '#fff' },
  button: { alignItems: 'center', justifyContent: 'center', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#535D7E' },
  text: { textAlign: 'center', fontSize: 20, lineHeight: 32, color: '#2e7df6' },
});
