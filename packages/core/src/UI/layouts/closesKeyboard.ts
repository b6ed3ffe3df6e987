import { type GestureResponderEvent, Keyboard } from 'react-native';

/** For the view around a page: a tap anywhere but in a field closes the keyboard. */
export const closesKeyboard = {
  onStartShouldSetResponder: ({ target }: GestureResponderEvent) => !(target as unknown as Partial<Element>).matches?.('input, textarea'),
  onResponderRelease: Keyboard.dismiss,
};
