import { onBackPress } from '@kelvo/platform/backButton';
import { useTapPause } from '@kelvo/platform/touches';
import { useEffect, useEffectEvent, useId, type ReactNode } from 'react';
import { Modal, Platform, StyleSheet, View, type ModalProps } from 'react-native';

export interface LayerProps extends Pick<ModalProps, 'animationType' | 'onShow'> {
  isVisible: boolean;
  /** It moves away by itself before it is no longer visible. */
  isLeaving?: boolean;
  /** The phone's back key. The layer takes the key also when it does nothing with it. */
  onBack?: () => void;
  /** Called once the layer is gone from the screen. */
  onHidden?: () => void;
  /** What a screen reader calls the layer; its whole text if there is no short name for it. */
  label?: string;
  children?: ReactNode;
  testID?: string;
}

/** A page that never tells of an animation's end, as in tests, would keep a closed layer for ever. */
const canAnimate = Platform.OS !== 'web' || 'AnimationEvent' in globalThis;

/**
 * Covers the whole screen and takes all touches, until it is gone: the second tap of a hasty finger would fall through to what lies
 * below. It never closes itself.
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
  useTapPause(isVisible && !isLeaving);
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
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
