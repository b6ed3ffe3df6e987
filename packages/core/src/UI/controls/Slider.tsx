import { getTheme } from '@kelvo/theme';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';

export interface SliderProps {
  value: number;
  minimum?: number;
  maximum: number;
  step?: number;
  /** Called with each value that the thumb passes. */
  onChange?: (value: number) => void;
  /** Called with the final value after a slide, a tap on the track or a key press. */
  onRelease?: (value: number) => void;
  /** Called when a finger starts and stops sliding, also when the touch is cancelled. Not called for taps and keys. */
  onSlide?: (isSliding: boolean) => void;
  /** The accessible name of the slider. `valueText` replaces the bare number that screen readers would read as its value. */
  label: string;
  valueText?: string;
  /** Replaces the default track. It spans the full width, but the centre of the thumb stays half a thumb away from both ends. */
  track?: ReactNode;
  thumb?: ReactNode;
  thumbSize?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** How many points a finger must move sideways before it slides the thumb. */
const SLIDES_FROM = 4;
/** How many points a finger may move and still count as a tap. */
const TAPS_UP_TO = 10;

const lifted = { isDown: false, isSliding: false };

const steps: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** A horizontal slider. It gives up the touch when the user is scrolling the page. */
export function Slider(props: SliderProps) {
  const {
    value,
    minimum = 0,
    maximum,
    step = 1,
    onChange,
    onRelease,
    onSlide,
    label,
    valueText,
    track,
    thumb,
    thumbSize = 28,
    disabled = false,
  } = props;
  const [held, setHeld] = useState<number>();
  const width = useRef(0);
  const touch = useRef({ pageX: 0, pageY: 0, x: 0, isDown: false, isSliding: false, before: value, value });

  const fit = (raw: number) => {
    const stepped = minimum + Math.round((raw - minimum) / step) * step;
    return Math.min(maximum, Math.max(minimum, Number(stepped.toFixed(6))));
  };
  const moveTo = (x: number) => {
    const room = Math.max(1, width.current - thumbSize);
    const next = fit(minimum + ((maximum - minimum) * (x - thumbSize / 2)) / room);
    if (next !== touch.current.value) {
      touch.current.value = next;
      onChange?.(next);
    }
    setHeld(next);
  };
  const stepBy = (count: number) => {
    const next = fit(value + count * step);
    onChange?.(next);
    onRelease?.(next);
  };

  const grant = ({ nativeEvent: { pageX, pageY, locationX } }: GestureResponderEvent) => {
    touch.current = { pageX, pageY, x: locationX, isDown: true, isSliding: false, before: value, value };
  };
  const move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const start = touch.current;
    const [dx, dy] = [pageX - start.pageX, pageY - start.pageY];
    // Browsers treat a movement that is steeper than 45° as scrolling.
    if (start.isDown && !start.isSliding && Math.abs(dx) >= SLIDES_FROM && Math.abs(dx) > Math.abs(dy)) {
      start.isSliding = true;
      onSlide?.(true);
    }
    if (start.isSliding) {
      moveTo(start.x + dx);
    }
  };
  const release = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const { pageX: startX, pageY: startY, x, isDown, isSliding } = touch.current;
    const isTap = isDown && !isSliding && Math.hypot(pageX - startX, pageY - startY) <= TAPS_UP_TO;
    Object.assign(touch.current, lifted);
    if (isTap) {
      moveTo(x);
    }
    setHeld(undefined);
    if (isTap || isSliding) {
      onRelease?.(touch.current.value);
    }
    if (isSliding) {
      onSlide?.(false);
    }
  };
  const cancel = () => {
    const { isSliding, before } = touch.current;
    Object.assign(touch.current, lifted);
    if (isSliding) {
      setHeld(undefined);
      if (touch.current.value !== before) {
        onChange?.(before);
      }
      onSlide?.(false);
    }
  };

  const shown = held ?? value;
  const part = maximum > minimum ? (shown - minimum) / (maximum - minimum) : 0;
  // React Native's types lack keyboard events.
  const keyboard: object = {
    tabIndex: disabled ? -1 : 0,
    onKeyDown: (event: KeyboardEvent) => {
      const count = steps[event.key];
      if (count && !disabled) {
        event.preventDefault();
        stepBy(count);
      }
    },
  };
  return (
    <View
      {...keyboard}
      testID={props.testID}
      accessibilityRole="adjustable"
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        stepBy(nativeEvent.actionName === 'increment' ? 1 : -1);
      }}
      aria-label={label}
      aria-disabled={disabled}
      aria-valuemin={minimum}
      aria-valuemax={maximum}
      aria-valuenow={shown}
      aria-valuetext={valueText}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      // No `onMoveShouldSetResponder`: while the user scrolls the page, each move would count as the start of a new touch.
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => !touch.current.isSliding}
      onResponderGrant={grant}
      onResponderMove={move}
      onResponderRelease={release}
      onResponderTerminate={cancel}
      // The only sign that the browser uses the touch for scrolling: its move and end events still arrive here.
      onPointerCancel={cancel}
      style={[styles.slider, { minHeight: Math.max(44, thumbSize) }, disabled && styles.disabled, props.style]}
    >
      <View style={styles.untouched}>{track ?? <PlainTrack part={part} thumbSize={thumbSize} />}</View>
      <View style={[styles.untouched, styles.rail, { left: thumbSize / 2, right: thumbSize / 2 }]}>
        <View style={{ position: 'absolute', left: `${part * 100}%`, marginLeft: -thumbSize / 2, marginTop: -thumbSize / 2 }}>
          {thumb ?? <PlainThumb size={thumbSize} />}
        </View>
      </View>
    </View>
  );
}

function PlainTrack({ part, thumbSize }: { part: number; thumbSize: number }) {
  const { colors } = getTheme();
  return (
    <View style={[styles.track, { marginHorizontal: thumbSize / 2, backgroundColor: colors.lightGrey }]}>
      <View style={[styles.track, { width: `${part * 100}%`, backgroundColor: colors.primary }]} />
    </View>
  );
}

function PlainThumb({ size }: { size: number }) {
  const { colors } = getTheme();
  return (
    <View
      style={[
        styles.thumb,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.white, borderColor: colors.primary },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  slider: { justifyContent: 'center', touchAction: 'pan-y', userSelect: 'none', cursor: 'pointer' } as ViewStyle,
  disabled: { opacity: 0.4 },
  untouched: { pointerEvents: 'none' },
  rail: { position: 'absolute', top: '50%' },
  track: { height: 4, borderRadius: 2 },
  thumb: { borderWidth: 2, shadowColor: '#000', shadowOffset: { width: 0, height: 1 }, shadowOpacity: 0.2, shadowRadius: 3, elevation: 2 },
});
