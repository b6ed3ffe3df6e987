import { Animated, Image, StyleSheet, View, type ImageSourcePropType, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { HEADER_DELTA, MAX_HEADER_HEIGHT } from '../headerSize';
import { theme } from '../theme';

export interface CoverImageProps {
  /** How far the content has been scrolled up. */
  y: Animated.Value;
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
}

/** A cover that fades to white as the content moves over it, and grows when the content is pulled down. */
export function CoverImage({ y, image, imageStyle, imageContainerStyle }: CoverImageProps) {
  const scale = y.interpolate({ inputRange: [-MAX_HEADER_HEIGHT, 0], outputRange: [2, 1], extrapolateRight: 'clamp' });
  const opacity = y.interpolate({ inputRange: [0, HEADER_DELTA], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <Animated.View style={[styles.cover, imageContainerStyle, { transform: [{ scale }] }]}>
      {image ? <Image source={image} style={[styles.image, imageStyle]} /> : <View style={styles.image} />}
      <Animated.View style={[StyleSheet.absoluteFill, styles.veil, { opacity }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, height: MAX_HEADER_HEIGHT },
  image: { flex: 1, width: '100%', backgroundColor: theme.colors.skeleton },
  veil: { backgroundColor: '#fff' },
});
