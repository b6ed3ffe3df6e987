import { Image } from 'expo-image';
import { Animated, StyleSheet } from 'react-native';

interface BlurhashPreviewProps {
  blurhash: string;
  opacity: Animated.Value;
}

/** A blurred preview that fills its container. A few pixels are enough, because they are stretched. */
export const BlurhashPreview = ({ blurhash, opacity }: BlurhashPreviewProps) => (
  <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.preview, { opacity }]}>
    <Image accessibilityLabel="" source={{ blurhash, width: 16, height: 16 }} contentFit="cover" style={StyleSheet.absoluteFill} />
  </Animated.View>
);

// Touches pass through: a touch on the preview would be lost if the preview disappeared before the finger is lifted.
const styles = StyleSheet.create({ preview: { overflow: 'hidden', pointerEvents: 'none' } });
