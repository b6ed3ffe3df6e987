import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

export interface FoldProps {
  isOpen: boolean;
  /** Height of the open content. */
  height: number;
  /** Unmounted while closed. */
  children: ReactNode;
}

const FOLD_MS = 200;

/** Content that expands and collapses with an animation. If it is open at first, it appears without one. */
export function Fold({ isOpen, height, children }: FoldProps) {
  const [opening] = useState(() => new Animated.Value(isOpen ? 1 : 0));
  const [isPresent, setPresent] = useState(isOpen);
  if (isOpen && !isPresent) {
    setPresent(true);
  }
  useEffect(() => {
    const movement = Animated.timing(opening, {
      toValue: isOpen ? 1 : 0,
      duration: FOLD_MS,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    movement.start(({ finished }) => {
      if (finished) {
        setPresent(isOpen);
      }
    });
    return () => {
      movement.stop();
    };
  }, [isOpen, opening]);
  return (
    <Animated.View
      style={{ height: opening.interpolate({ inputRange: [0, 1], outputRange: [0, height] }), flexShrink: 1, overflow: 'hidden' }}
    >
      {isPresent && children}
    </Animated.View>
  );
}
