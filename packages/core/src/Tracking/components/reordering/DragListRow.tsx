import { type ReactNode } from 'react';
import { Animated, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';

import { type Held } from './useDragging';

export interface DragRow {
  isHeld: boolean;
  /** Props for the part of the row where a drag starts after a short hold. */
  hold: ViewProps;
  /** Props for the handle: a drag starts there at once, and arrow keys and screen readers can move the row. */
  handle: ViewProps;
}

interface DragListRowProps {
  index: number;
  count: number;
  height: number;
  label: string;
  held: Held | undefined;
  offset: Animated.Value;
  grip: (index: number, holdMs: number) => ViewProps;
  onStep: (step: number, handle?: { focus: () => void }) => void;
  render: (row: DragRow) => ReactNode;
}

const HOLD_MS = 100;
/** By how many places each key moves the row. Screen readers on phones send the left and right arrow keys. */
const steps: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

export function DragListRow({ index, count, height, label, held, offset, grip, onStep, render }: DragListRowProps) {
  const isHeld = held?.from === index;
  const isDragging = held?.to !== undefined;
  // React Native's types don't include these keyboard props.
  const byKeyboard: object = {
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const step = steps[event.key];
      if (step) {
        event.preventDefault();
        onStep(step, event.currentTarget as HTMLElement);
      }
    },
  };
  const handle: ViewProps = {
    ...byKeyboard,
    ...grip(index, 0),
    accessibilityRole: 'adjustable',
    'aria-label': label,
    'aria-valuemin': 1,
    'aria-valuemax': count,
    'aria-valuenow': index + 1,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) => {
      onStep(nativeEvent.actionName === 'increment' ? 1 : -1);
    },
  };
  return (
    <Animated.View
      style={[
        styles.row,
        { height, transform: [{ translateY: isHeld ? offset : roomFor(held, index) * height }] },
        isHeld ? styles.held : isDragging && styles.steppingAside,
      ]}
    >
      {render({ isHeld: isHeld && isDragging, hold: grip(index, HOLD_MS), handle })}
    </Animated.View>
  );
}

/** By how many places (-1, 0 or 1) a row moves to make room for the dragged row. */
function roomFor(held: Held | undefined, index: number): number {
  if (held?.to === undefined) {
    return 0;
  }
  const { from, to } = held;
  return Number(index < from && index >= to) - Number(index > from && index <= to);
}

const styles = StyleSheet.create({
  row: { userSelect: 'none' } as ViewStyle,
  held: { zIndex: 1 },
  steppingAside: { transitionProperty: 'transform', transitionDuration: '160ms' } as unknown as ViewStyle,
});
