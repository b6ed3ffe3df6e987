import { type ImageProps } from 'expo-image';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ServerImage } from '../../../UI/pictures';
import { useImagePlaceholder } from '../hooks/useImagePlaceholder';
import { BlurhashPreview } from './BlurhashPreview';

interface BlurhashImageBackgroundProps extends Omit<ImageProps, 'source' | 'style'> {
  uri: string;
  blurhash?: string | null;
  style?: StyleProp<ViewStyle>;
  /** Drawn on top of the picture, but below the blurred preview. */
  children?: ReactNode;
}

export function BlurhashImageBackground({ uri, blurhash, style, children, ...rest }: BlurhashImageBackgroundProps) {
  const { onImageLoadEnd, onImageLoadError, placeholderOpacity, renderPlaceholder } = useImagePlaceholder(blurhash);
  return (
    <View>
      <View style={style}>
        <ServerImage
          accessibilityLabel=""
          {...rest}
          source={uri}
          style={StyleSheet.absoluteFill}
          onLoadEnd={onImageLoadEnd}
          onError={onImageLoadError}
        />
        {/* The children ignore touches as long as the preview covers them. */}
        <View pointerEvents={renderPlaceholder ? 'none' : 'box-none'} style={StyleSheet.absoluteFill}>
          {children}
        </View>
      </View>
      {renderPlaceholder && blurhash && <BlurhashPreview blurhash={blurhash} opacity={placeholderOpacity} />}
    </View>
  );
}
