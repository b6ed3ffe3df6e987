import { onBackPress } from '@kelvo/platform/backButton';
import { useTapPause } from '@kelvo/platform/touches';
import { useEffect, useEffectEvent, useId, type ReactNode } from 'react';
import { Modal, Platform, StyleSheet, View, type ModalProps } from 'react-native';

import { OpenLayerContext } from './openLayer';

export interface LayerProps extends Pick<ModalProps, 'animationType' | 'onShow'> {
  isVisible: boolean;
  /** True while the content animates out, before `isVisible` becomes false. */
  isLeaving?: boolean;
  /** Called for the phone's back key. Without it, the layer still keeps the key from the page below. */
  onBack?: () => void;
  /** Called once the layer is gone from the screen. */
  onHidden?: () => void;
  /** The accessible name of the layer. When omitted, its whole text is the name. */
  label?: string;
  children?: ReactNode;
  testID?: string;
}

/** Without animation events, as in unit tests, an animated layer would never disappear. */
const canAnimate = Platform.OS !== 'web' || 'AnimationEvent' in globalThis;

/**
 * Covers the whole screen and receives all touches until it has disappeared: the second tap of a double tap would otherwise hit the page
 * below. It never closes itself: the parent changes `isVisible`.
 */
export function Layer({
  isVisible,
  isLeaving = false,
  onBack,
  onHidden,
  label,
  children,
  testID,
  animationType = 'fade',
  onShow,
}: LayerProps) {
  const contentId = useId();
  const isOpen = isVisible && !isLeaving;
  useTapPause(isOpen);
  const back = useEffectEvent(() => {
    onBack?.();
  });
  useEffect(() => {
    if (!isVisible) {
      return undefined;
    }
    return onBackPress(() => {
      back();
      return true;
    });
  }, [isVisible]);

  const name: object = label ? { 'aria-label': label } : { 'aria-labelledby': contentId };
  return (
    <Modal
      {...name}
      transparent
      statusBarTranslucent
      visible={isVisible}
      animationType={canAnimate ? animationType : 'none'}
      onShow={onShow}
      onDismiss={onHidden}
      onRequestClose={() => {
        onBack?.();
      }}
    >
      <View nativeID={contentId} testID={testID} style={styles.content}>
        <OpenLayerContext.Provider value={isOpen}>{children}</OpenLayerContext.Provider>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
