import { StyleSheet, View } from 'react-native';

/**
 * The dimmed screen behind a card. Fingers close the card there; the keyboard and screen readers have Escape and the buttons. No control:
 * a dialog gives the focus to the first thing that can take it, and nobody would find it here.
 */
export function Backdrop({ color, onPress }: { color: string; onPress?: () => void }) {
  // React Native's types lack it.
  const closes: object = {
    onClick: (event: Event) => {
      event.stopPropagation();
      onPress?.();
    },
  };
  return <View {...closes} aria-hidden testID="backdrop" style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />;
}
