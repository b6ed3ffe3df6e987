import { useState } from 'react';
import { type ViewStyle } from 'react-native';

/** Tracks whether a field is focused. `autoFocus` sets the initial state, because browsers send no focus event for it. */
export function useFocus(autoFocus = false) {
  const [isFocused, setFocused] = useState(autoFocus);
  return {
    isFocused,
    onFocus: () => {
      setFocused(true);
    },
    onBlur: () => {
      setFocused(false);
    },
  };
}

/** The focus outline for a box that contains a text field and other controls. The text field itself must then have none. */
export const focusFrame = (color: string): ViewStyle => ({ outlineWidth: 1, outlineStyle: 'solid', outlineColor: color });
