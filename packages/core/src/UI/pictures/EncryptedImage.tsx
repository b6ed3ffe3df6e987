import { getTheme } from '@kelvo/theme';
import { Image, type ImageProps, type ImageSource } from 'expo-image';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useIntl } from '../../Language';
import { Text } from '../text';
import { useStoredPhoto } from './useStoredPhoto';
import { Loading } from '../loading';

export interface EncryptedImageProps extends Omit<ImageProps, 'source' | 'onLoad' | 'onError' | 'children'> {
  /** A file, encrypted or plain, or a web address. */
  encryptedPath?: string | null;
  /** Shown when there is no picture, or none that can be read. */
  fallbackSource?: ImageSource | string | number;
  loadingIndicator?: ReactNode;
  errorComponent?: ReactNode;
  onLoad?: () => void;
  onError?: (error: Error) => void;
  /** Style of the placeholder for a missing picture, and of the box around the picture and `children`. */
  containerStyle?: StyleProp<ViewStyle>;
  showLoading?: boolean;
  showError?: boolean;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** Shows a photo of the user. It is decrypted only in memory, and only while it is shown. */
export function EncryptedImage({
  encryptedPath,
  fallbackSource,
  loadingIndicator,
  errorComponent,
  onLoad,
  onError,
  containerStyle,
  showLoading = true,
  showError = true,
  style,
  children,
  ...rest
}: EncryptedImageProps) {
  const { colors } = getTheme();
  const path = encryptedPath ?? '';
  const { url, error } = useStoredPhoto(path);
  const [undrawable, setUndrawable] = useState<string>();
  const report = useEffectEvent((problem: Error) => onError?.(problem));
  useEffect(() => {
    if (error) {
      report(error);
    }
  }, [error]);

  const image = (source: ImageProps['source'], events?: Pick<ImageProps, 'onLoad' | 'onError'>) => (
    <Image accessibilityLabel="" {...rest} {...events} source={source} style={style} />
  );
  // As large as the picture, so that the layout doesn't shift when the picture has loaded.
  const standIn = (content: ReactNode) => <View style={[styles.centred, style as ViewStyle, containerStyle]}>{content}</View>;

  if (path && !url && !error) {
    return showLoading ? standIn(loadingIndicator ?? <Loading size="small" color={colors.primary} />) : null;
  }
  if (url && url !== undrawable) {
    const picture = image(url, {
      onLoad: () => onLoad?.(),
      onError: ({ error: reason }) => {
        setUndrawable(url);
        onError?.(new Error(reason));
      },
    });
    return children ? (
      <View style={[styles.centred, containerStyle]}>
        {picture}
        {children}
      </View>
    ) : (
      picture
    );
  }
  if (fallbackSource !== undefined) {
    return image(fallbackSource);
  }
  return path && showError ? standIn(errorComponent ?? <ErrorText />) : null;
}

function ErrorText() {
  return (
    <Text style={[styles.error, { color: getTheme().colors.darkGrey }]}>
      {useIntl().locale === 'de' ? 'Bild konnte nicht geladen werden' : 'Failed to load image'}
    </Text>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  error: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
