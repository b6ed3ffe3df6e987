import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

export interface FoldProps {
  isOpen: boolean;
  /** When open. */
  height: number;
  /** Made anew each time it opens. */
  children: ReactNode;
}

const FOLD_MS = 200;

/** Opens and closes downwards. What is there from the start doesn't move. */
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
