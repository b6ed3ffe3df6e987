/*
 * Lets the user drag a row of a list whose rows share one height to another index. The handlers
 * from `grip` record the finger, start the drag after the hold and end it. Until then, finger
 * moves and a frame loop near the edges both run `place`, which turns finger travel plus scroll
 * travel into an offset and a target index. The ref `drag` holds what changes with each touch,
 * while `held` is state and changes only with the target index, so that most moves don't cause a
 * render.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent, type ScrollView, type View } from 'react-native';

interface Options {
  count: number;
  rowHeight: number;
  list: RefObject<View | null>;
  scrollView: RefObject<ScrollView | null>;
  onMove: (from: number, to: number) => void;
}

/** Within this distance of the list's edge, a dragged row scrolls the list: the closer it is, the faster. */
const EDGE = 56;
const FASTEST_STEP = 12;

const clamp = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** The index of the dragged row, and the index where it would be dropped. `to` is missing while the dropped row slides into its place. */
export interface Held {
  from: number;
  to?: number;
}

export function useDragging({ count, rowHeight, list, scrollView, onMove }: Options) {
  const [held, setHeld] = useState<Held>();
  const [offset] = useState(() => new Animated.Value(0));
  const drag = useRef({ from: 0, to: 0, isOn: false, startY: 0, y: 0, startScroll: 0, top: 0, height: 0 });
  const scroll = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const frame = useRef(0);

  const moved = () => {
    const { from, startY, y, startScroll } = drag.current;
    // The limits keep the row inside the list: with 5 rows of 50 and `from` 1, the result stays
    // between -50 and 150.
    return clamp(y - startY + scroll.current - startScroll, -from * rowHeight, (count - 1 - from) * rowHeight);
  };
  const place = () => {
    const { from } = drag.current;
    offset.setValue(moved());
    // With rows of 50 and `from` 1, a travel of 80 gives 1 + round(1.6) = 3.
    const to = from + Math.round(moved() / rowHeight);
    if (to !== drag.current.to) {
      drag.current.to = to;
      setHeld({ from, to });
    }
  };
  const scrollAtEdge = () => {
    const { isOn, y, top, height } = drag.current;
    if (!isOn) {
      return;
    }
    // Positive near the bottom, negative near the top, 0 in between. With `top` 100, `height` 400
    // and the finger at 472, it is 28, half of `EDGE`, so the list scrolls by 6 per frame.
    const depth = Math.max(0, y - (top + height - EDGE)) - Math.max(0, top + EDGE - y);
    const next = clamp(scroll.current + clamp(depth / EDGE, -1, 1) * FASTEST_STEP, 0, Math.max(0, count * rowHeight - height));
    if (depth && next !== scroll.current) {
      // Must be set here, because `onScroll` is ignored during a drag and `moved` needs the new
      // position.
      scroll.current = next;
      scrollView.current?.scrollTo({ y: next, animated: false });
      place();
    }
    frame.current = requestAnimationFrame(scrollAtEdge);
  };

  const pickUp = (from: number) => {
    offset.stopAnimation();
    offset.setValue(0);
    // Takes the latest finger position as the start, so that a small drift during the hold doesn't
    // make the row jump.
    Object.assign(drag.current, { from, to: from, isOn: true, startY: drag.current.y, startScroll: scroll.current });
    setHeld({ from, to: from });
    list.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
      Object.assign(drag.current, { top: pageY, height });
      frame.current = requestAnimationFrame(scrollAtEdge);
    });
  };
  const letGo = () => {
    clearTimeout(timer.current);
    cancelAnimationFrame(frame.current);
    if (!drag.current.isOn) {
      return;
    }
    const { from, to } = drag.current;
    drag.current.isOn = false;
    // From here on, the offset counts from the slot at `to`: a row dragged by 80 from index 1 to 3
    // starts at 80 - 100 = -20 and slides to 0.
    offset.setValue(moved() - (to - from) * rowHeight);
    if (from !== to) {
      onMove(from, to);
    }
    setHeld({ from: to });
    Animated.timing(offset, { toValue: 0, duration: 160, easing: Easing.out(Easing.quad), useNativeDriver: false }).start(
      ({ finished }) => {
        // False when `pickUp` stopped the slide for a new drag, whose `held` must not be cleared.
        if (finished) {
          setHeld(undefined);
        }
      },
    );
  };
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      cancelAnimationFrame(frame.current);
    },
    [],
  );
  useEffect(() => {
    // Otherwise the browser would scroll the list while a row is dragged.
    const element = list.current as unknown as Partial<HTMLElement> | null;
    const keepStill = (event: TouchEvent) => {
      if (drag.current.isOn && event.cancelable) {
        event.preventDefault();
      }
    };
    element?.addEventListener?.('touchmove', keepStill, { passive: false });
    return () => {
      element?.removeEventListener?.('touchmove', keepStill);
    };
  }, [list]);

  return {
    held,
    offset,
    onScroll: (y: number) => {
      if (!drag.current.isOn) {
        scroll.current = y;
      }
    },
    /** Touch handlers for a part of a row: the drag starts after `holdMs`, unless the finger scrolls the list before. */
    grip: (index: number, holdMs: number) => ({
      onStartShouldSetResponder: () => true,
      // A scroll view may take over the touch during the hold; `letGo` then clears the timer, and
      // no drag starts.
      onResponderTerminationRequest: () => !drag.current.isOn,
      onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
        drag.current.y = nativeEvent.pageY;
        clearTimeout(timer.current);
        if (holdMs === 0) {
          pickUp(index);
          return;
        }
        timer.current = setTimeout(() => {
          pickUp(index);
        }, holdMs);
      },
      onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
        drag.current.y = nativeEvent.pageY;
        if (drag.current.isOn) {
          place();
        }
      },
      onResponderRelease: letGo,
      onResponderTerminate: letGo,
    }),
  };
}
