import { refuseTaps } from '@kelvo/platform/touches';
import { windowSize } from '@kelvo/platform/window';
import { useCallback, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';
import { Platform, type LayoutChangeEvent, type ScrollView, type ScrollViewProps, type View, type ViewStyle } from 'react-native';

import { wantsStillness } from '../wantsStillness';

export interface SnapHandle {
  /** These two do nothing while pages move: a second tap on "next" must not skip a page. */
  snapNext: () => void;
  snapPrevious: () => void;
  snapTo: (page: number) => void;
}

export interface SnapProps {
  ref?: Ref<SnapHandle>;
  /** How many pages there are. */
  count: number;
  /** The one that it opens on. */
  initialPage?: number;
  /** Told while the page is still on its way to its place. */
  onBeforeSnap?: (page: number) => void;
  /** Told once the page stands still. */
  onSnap?: (page: number) => void;
  /** A finger begins or ends to drag the pages. */
  onDrag?: (isDragging: boolean) => void;
  /** Without it pages change only by call. */
  isSwipeable?: boolean;
}

interface Options extends SnapProps {
  /** When narrower than the whole, the neighbours peek in. */
  pageWidth?: number;
  /** Where the pages stand: 1.5 is half-way between the second and the third. */
  onMove?: (position: number) => void;
}

/** Once no scroll event came for so long, the pages stand still. */
const REST_MS = 120;

/** How far a finger moves before it drags rather than taps. */
const SLOP = 8;

const steps: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };
/** These use the arrow keys themselves. */
const KEY_USERS = 'input, textarea, select, video, audio, [contenteditable], [role=slider], [role=tab]';

/** Browsers snap by style, phones by `snapToInterval`. */
export const snapping = (style: object): ViewStyle => (Platform.OS === 'web' ? style : {});

/** Pages side by side, of which one always ends in the middle. */
export function useSnapping(options: Options) {
  const { ref, count, pageWidth, initialPage = 0, isSwipeable = true, onBeforeSnap, onSnap, onDrag, onMove } = options;
  const [frame, setFrame] = useState(() => windowSize().width);
  const [page, setPage] = useState(initialPage);
  const width = pageWidth ?? frame;
  const scroller = useRef<ScrollView>(null);
  const views = useRef<(View | null)[]>([]);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const motion = useRef({
    page: initialPage,
    snapped: initialPage,
    offset: 0,
    touchedAt: 0,
    isTouched: false,
    isDragged: false,
    isCalled: false,
  });

  const place = useCallback(
    (isAnimated: boolean) => {
      const x = motion.current.page * width;
      scroller.current?.scrollTo({ x, animated: isAnimated });
      if (!isAnimated) {
        motion.current.offset = x;
      }
    },
    [width],
  );
  const tell = (next: number) => {
    if (next !== motion.current.page) {
      motion.current.page = next;
      setPage(next);
      onBeforeSnap?.(next);
    }
  };
  const nearest = () => Math.max(0, Math.min(count - 1, Math.round(motion.current.offset / width)));
  const latestSettle = useRef<() => void>(undefined);
  const waitForRest = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      latestSettle.current?.();
    }, REST_MS);
  };
  const settle = () => {
    const now = motion.current;
    if (now.isTouched) {
      return;
    }
    if (!now.isCalled) {
      tell(nearest());
    }
    // Something has stopped them half-way. WebKit doesn't always snap either.
    if (Math.abs(now.offset - now.page * width) > 1) {
      place(!now.isCalled && !wantsStillness());
      now.isCalled = true;
      waitForRest();
      return;
    }
    now.isCalled = false;
    if (now.snapped !== now.page) {
      now.snapped = now.page;
      onSnap?.(now.page);
    }
  };
  useLayoutEffect(() => {
    latestSettle.current = settle;
  });
  useEffect(() => () => clearTimeout(rest.current), []);

  const snapTo = (next: number) => {
    const distance = Math.abs(next - motion.current.page);
    if (next >= 0 && next < count && distance > 0) {
      motion.current.isCalled = true;
      tell(next);
      // Whole pages that nobody asked for don't fly past.
      place(isSwipeable && (pageWidth !== undefined || distance === 1) && !wantsStillness());
      waitForRest();
    }
  };
  const step = (by: number) => {
    if (!motion.current.isCalled) {
      snapTo(motion.current.page + by);
    }
  };
  /** The next page has a button at the same place, and there it may end the article. */
  const stepByButton = (by: number) => {
    refuseTaps();
    step(by);
  };
  useImperativeHandle(ref, () => ({ snapTo, snapNext: () => stepByButton(1), snapPrevious: () => stepByButton(-1) }));

  // Also when the window turns, and when the strip comes back into sight: a hidden one forgets its place.
  useLayoutEffect(() => {
    place(false);
  }, [place]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.width > 0) {
      setFrame(nativeEvent.layout.width);
      place(false);
    }
  };

  // The focus would be lost with the page that it was on: nobody can reach that one any more.
  useLayoutEffect(() => {
    const view = views.current[page] as unknown as HTMLElement | null | undefined;
    const focused = globalThis.document?.activeElement;
    if (view && focused && view.parentElement?.contains(focused) && !view.contains(focused)) {
      view.focus({ preventScroll: true });
    }
  }, [page]);

  const letGo = () => {
    const now = motion.current;
    now.isTouched = false;
    if (now.isDragged) {
      now.isDragged = false;
      onDrag?.(false);
      tell(nearest());
    }
    waitForRest();
  };
  // React Native's types lack the keyboard and the mouse.
  const keyboardAndMouse: object = {
    onWheel: ({ deltaX, deltaY }: WheelEvent) => {
      if (Math.abs(deltaX) > Math.abs(deltaY)) {
        motion.current.isCalled = false;
      }
    },
    onKeyDown: (event: KeyboardEvent) => {
      const by = steps[event.key];
      const isForPages = !event.defaultPrevented && !event.altKey && !event.ctrlKey && !event.metaKey;
      if (by && isSwipeable && isForPages && !(event.target as Element).closest(KEY_USERS)) {
        event.preventDefault();
        step(by);
      }
    },
  };
  const scrollProps: ScrollViewProps & { ref: Ref<ScrollView> } = {
    ...keyboardAndMouse,
    ref: scroller,
    horizontal: true,
    scrollEnabled: isSwipeable,
    showsHorizontalScrollIndicator: false,
    snapToInterval: width,
    decelerationRate: 'fast',
    scrollEventThrottle: 1, // the last event of a movement must not be left out
    onLayout,
    onTouchStart: ({ nativeEvent }) => {
      motion.current.isTouched = true;
      motion.current.touchedAt = nativeEvent.pageX;
    },
    onTouchMove: ({ nativeEvent }) => {
      if (Math.abs(nativeEvent.pageX - motion.current.touchedAt) > SLOP) {
        motion.current.isCalled = false;
      }
    },
    onTouchEnd: letGo,
    onTouchCancel: letGo,
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
      const now = motion.current;
      if (layoutMeasurement.width === 0) {
        return; // hidden
      }
      now.offset = contentOffset.x;
      onMove?.(now.offset / width);
      if (now.isTouched && !now.isCalled && !now.isDragged) {
        now.isDragged = true;
        onDrag?.(true);
      }
      if (!now.isTouched && !now.isCalled) {
        tell(nearest());
      }
      waitForRest();
    },
  };
  const latestLetGo = useRef(letGo);
  useLayoutEffect(() => {
    latestLetGo.current = letGo;
  });
  /** For content that keeps its touches to itself, such as a web page. */
  const hold = useCallback((isTouched: boolean) => {
    if (isTouched) {
      motion.current.isTouched = true;
    } else if (motion.current.isTouched) {
      latestLetGo.current();
    }
  }, []);
  const setView = (index: number) => (view: View | null) => {
    views.current[index] = view;
  };
  return { page, frame, width, snapTo, scrollProps, setView, hold };
}
