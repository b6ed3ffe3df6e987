import { StyleSheet, View } from 'react-native';

/**
 * The dimmed screen behind a card. A tap on it closes the card; users of a keyboard or screen reader have Escape and the buttons. It must
 * not be focusable: a dialog focuses its first focusable element, and users would not see the focus here.
 */
export function Backdrop({ color, onPress }: { color: string; onPress?: () => void }) {
  // React Native's types lack `onClick`.
  const closes: object = {
    onClick: (event: Event) => {
      event.stopPropagation();
      onPress?.();
    },
  };
  return <View {...closes} aria-hidden testID="backdrop" style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />;
}
