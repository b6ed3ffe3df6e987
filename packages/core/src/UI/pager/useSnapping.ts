import { refuseTaps } from '@kelvo/platform/touches';
import { windowSize } from '@kelvo/platform/window';
import { useCallback, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState, type Ref } from 'react';
import { Platform, type LayoutChangeEvent, type ScrollView, type ScrollViewProps, type View, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../prefersReducedMotion';

export interface SnapHandle {
  /** `snapNext` and `snapPrevious` do nothing while the pages move: a double tap on "next" must not skip a page. */
  snapNext: () => void;
  snapPrevious: () => void;
  snapTo: (page: number) => void;
}

export interface SnapProps {
  ref?: Ref<SnapHandle>;
  /** How many pages there are. */
  count: number;
  initialPage?: number;
  /** Called with the new page while it is still moving to its place. */
  onBeforeSnap?: (page: number) => void;
  /** Called with the new page when it has stopped. */
  onSnap?: (page: number) => void;
  /** Called when a finger starts and stops dragging the pages. */
  onDrag?: (isDragging: boolean) => void;
  /** If false, only `SnapHandle` changes the page. Defaults to true. */
  isSwipeable?: boolean;
}

interface Options extends SnapProps {
  /** Defaults to the full width. If the pages are narrower, their neighbours are visible beside them. */
  pageWidth?: number;
  /** Called with the scroll position in pages: 1.5 is halfway between the second and the third page. */
  onMove?: (position: number) => void;
}

/** The pages count as stopped when there was no scroll event for this long. */
const REST_MS = 120;

/** How many points a finger must move to drag the pages instead of tapping. */
const SLOP = 8;

const steps: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };
/** Elements that use the arrow keys themselves. */
const KEY_USERS = 'input, textarea, select, video, audio, [contenteditable], [role=slider], [role=tab]';

/** Styles for scroll snapping, which only browsers need: native scroll views use `snapToInterval`. */
export const snapping = (style: object): ViewStyle => (Platform.OS === 'web' ? style : {});

/** The scrolling of pages side by side: after each movement, one of them snaps into the middle. */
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
    // The pages have stopped halfway: something has interrupted them, or WebKit did not snap, as happens at times.
    if (Math.abs(now.offset - now.page * width) > 1) {
      place(!now.isCalled && !prefersReducedMotion());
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
      // A jump over several full-width pages is not animated, because the pages in between would rush past.
      place(isSwipeable && (pageWidth !== undefined || distance === 1) && !prefersReducedMotion());
      waitForRest();
    }
  };
  const step = (by: number) => {
    if (!motion.current.isCalled) {
      snapTo(motion.current.page + by);
    }
  };
  /** Ignores taps for a moment, because the next page has a button in the same place, which may close the article. */
  const stepByButton = (by: number) => {
    refuseTaps();
    step(by);
  };
  useImperativeHandle(ref, () => ({ snapTo, snapNext: () => stepByButton(1), snapPrevious: () => stepByButton(-1) }));

  // Restores the scroll position when the width changes, and when the pages become visible again: hidden elements lose it.
  useLayoutEffect(() => {
    place(false);
  }, [place]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.width > 0) {
      setFrame(nativeEvent.layout.width);
      place(false);
    }
  };

  // Moves the focus from the previous page to the current one: the previous page can't be reached any more.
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
  // React Native's types lack keyboard and mouse events.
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
    scrollEventThrottle: 1, // hardly any throttling, because the last scroll event decides which page is shown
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
  /** Reports touches on content that doesn't pass them on, such as an embedded web page. */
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
