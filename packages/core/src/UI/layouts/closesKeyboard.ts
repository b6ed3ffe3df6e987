import { type GestureResponderEvent, Keyboard } from 'react-native';

/** Props for the view around a page, so that a tap outside of text fields closes the keyboard. */
export const closesKeyboard = {
  onStartShouldSetResponder: ({ target }: GestureResponderEvent) => !(target as unknown as Partial<Element>).matches?.('input, textarea'),
  onResponderRelease: Keyboard.dismiss,
};
