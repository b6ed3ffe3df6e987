import { useRef } from 'react';
import { type GestureResponderEvent } from 'react-native';

export interface Grip {
  /** The point halfway between the fingers, in points from the top left corner of the area. */
  x: number;
  y: number;
  /** The distance between two fingers. 0 for a single finger. */
  spread: number;
}

function gripOf({ nativeEvent: { touches } }: GestureResponderEvent): (Grip & { fingers: number }) | undefined {
  const [first, second = first] = touches;
  if (!first || !second) {
    return undefined;
  }
  const [dx, dy] = [second.locationX - first.locationX, second.locationY - first.locationY];
  return { fingers: Math.min(2, touches.length), x: first.locationX + dx / 2, y: first.locationY + dy / 2, spread: Math.hypot(dx, dy) };
}

/** Reports how one or two fingers move. Adding or lifting a finger doesn't count as a movement. */
export function useGrip(onDrag: (from: Grip, to: Grip) => void) {
  const last = useRef<ReturnType<typeof gripOf>>(undefined);
  const grab = (event: GestureResponderEvent) => {
    last.current = gripOf(event);
  };
  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: grab,
    onResponderStart: grab,
    onResponderEnd: grab,
    onResponderMove: (event: GestureResponderEvent) => {
      const [from, to] = [last.current, gripOf(event)];
      last.current = to;
      if (from && to && from.fingers === to.fingers) {
        onDrag(from, to);
      }
    },
  };
}
