/*
 * Controls the opacity of a preview and whether it is rendered, driven by the load callbacks of a
 * picture. A successful load fades the opacity from 1 to 0 and then removes the preview. An error
 * removes it at once and sets `hasFailed`, which prevents the fade when the end callback follows.
 * Callbacks that arrive after unmounting do nothing.
 */
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

import { isBlurhash } from '../model/blurhash';

const FADE_MS = 150;

/** The blurred preview over a picture. It fades out when the picture has loaded, and disappears immediately when loading fails. */
export function useImagePlaceholder(blurhash?: string | null) {
  const [placeholderOpacity] = useState(() => new Animated.Value(1));
  const [renderPlaceholder, setRenderPlaceholder] = useState(() => isBlurhash(blurhash));
  // A ref, because the callbacks are created once and would otherwise keep seeing the values of
  // the first render.
  const state = useRef({ isMounted: false, hasFailed: false });
  useEffect(() => {
    const { current } = state;
    current.isMounted = true;
    return () => {
      current.isMounted = false;
    };
  }, []);

  const [callbacks] = useState(() => ({
    onImageLoadError: () => {
      if (state.current.isMounted) {
        SentryUtil.captureException(new Error('Failed to load image!'));
        state.current.hasFailed = true;
        setRenderPlaceholder(false);
      }
    },
    /** Also called after `onImageLoadError`. */
    onImageLoadEnd: () => {
      if (state.current.isMounted && !state.current.hasFailed) {
        Animated.timing(placeholderOpacity, {
          toValue: 0,
          duration: FADE_MS,
          easing: Easing.linear,
          useNativeDriver: Platform.OS !== 'web',
        }).start(() => {
          if (state.current.isMounted) {
            setRenderPlaceholder(false);
          }
        });
      }
    },
  }));
  return { ...callbacks, placeholderOpacity, renderPlaceholder };
}
