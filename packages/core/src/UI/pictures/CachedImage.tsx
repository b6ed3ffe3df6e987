import { type ImageProps } from 'expo-image';
import { View } from 'react-native';

import { ServerImage } from './ServerImage';
import { useFileUrl } from './useFileUrl';
import { useImageCache } from './useImageCache';

export interface CachedImageProps extends Omit<ImageProps, 'source' | 'onLoad'> {
  uri?: string;
  imageLoaded?: () => void;
}

/** A picture that is downloaded once and then read from the phone. */
export function CachedImage({ uri, style, imageLoaded, ...rest }: CachedImageProps) {
  const source = useFileUrl(useImageCache(uri));
  return source ? (
    <ServerImage accessibilityLabel="" {...rest} source={source} style={style} onLoad={imageLoaded} />
  ) : (
    <View style={style} />
  );
}
