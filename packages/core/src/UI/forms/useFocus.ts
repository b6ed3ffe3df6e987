import { useState } from 'react';
import { type ViewStyle } from 'react-native';

/** Whether a field has the focus. The browser doesn't tell of the one that a field begins with. */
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

/** Around a box that holds more than the text field, which shows no frame of its own then. */
export const focusFrame = (color: string): ViewStyle => ({ outlineWidth: 1, outlineStyle: 'solid', outlineColor: color });
