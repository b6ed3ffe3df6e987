import { Image } from 'expo-image';
import { Animated, StyleSheet } from 'react-native';

interface BlurhashPreviewProps {
  blurhash: string;
  opacity: Animated.Value;
}

/** A few colours are enough: it is stretched over what it covers. */
export const BlurhashPreview = ({ blurhash, opacity }: BlurhashPreviewProps) => (
  <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.preview, { opacity }]}>
    <Image accessibilityLabel="" source={{ blurhash, width: 16, height: 16 }} contentFit="cover" style={StyleSheet.absoluteFill} />
  </Animated.View>
);

// A touch on it would be lost when it goes before the finger does.
const styles = StyleSheet.create({ preview: { overflow: 'hidden', pointerEvents: 'none' } });
