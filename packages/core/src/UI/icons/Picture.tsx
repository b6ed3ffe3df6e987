import { isValidElement, type ReactElement } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

/** A picture file, or one of our drawings as an element. */
export type PictureSource = ImageSourcePropType | ReactElement;

/** Silent for screen readers. A drawing brings its own size and look. */
export const Picture = ({ source, style }: { source: PictureSource; style?: StyleProp<ImageStyle> }) =>
  isValidElement(source) ? source : <Image aria-hidden source={source as ImageSourcePropType} style={style} />;
