import { Pressable, StyleSheet } from 'react-native';

/** The dimmed screen behind a card. Fingers close the card there; the keyboard and screen readers have Escape and the buttons. */
export function Backdrop({ color, onPress }: { color: string; onPress?: () => void }) {
  return (
    <Pressable
      aria-hidden
      tabIndex={-1}
      testID="backdrop"
      onPress={() => {
        onPress?.();
      }}
      style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor: color }]}
    />
  );
}

const styles = StyleSheet.create({ backdrop: { cursor: 'auto' } });
