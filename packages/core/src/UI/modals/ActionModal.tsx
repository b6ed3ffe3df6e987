import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Backdrop } from './Backdrop';
import { Layer } from './Layer';

export interface ActionModalProps {
  children?: ReactNode;
  isVisible: boolean;
  onDismiss?: () => void;
  bgColor?: string;
  /** Any value gives the card a red border, as a warning. The colour itself has no effect. */
  shadowColor?: string;
  /** Called when the modal has finished hiding. */
  onModalHide?: () => void;
}

/** A rounded card over the dimmed screen. */
export function ActionModal({ children, isVisible, onDismiss, bgColor = '#fff', shadowColor, onModalHide }: ActionModalProps) {
  return (
    <Layer isVisible={isVisible} onHidden={onModalHide}>
      <View style={styles.screen}>
        <Backdrop color={getTheme().colors.blackOpacity40} onPress={onDismiss} />
        <View style={[styles.frame, shadowColor !== undefined && styles.rim]}>
          {shadowColor !== undefined && <View style={[StyleSheet.absoluteFill, styles.glow]} />}
          <View style={[styles.card, { backgroundColor: bgColor }]}>{children}</View>
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 16 },
  frame: { flexShrink: 1 },
  rim: { padding: 4 },
  glow: { backgroundColor: 'red', opacity: 0.4, borderRadius: 16 },
  card: { flexShrink: 1, borderRadius: 16, overflow: 'hidden' },
});
