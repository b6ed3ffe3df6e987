import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Layer, useInsets, useKeyboardHeight } from '../../../UI';

interface FullScreenProps {
  isVisible: boolean;
  dismiss: () => void;
  /** What a screen reader calls it. */
  label: string;
  color?: string;
  /** Made anew each time it opens. */
  children: ReactNode;
}

/** A page of its own above the editor. */
export function FullScreen({ isVisible, dismiss, label, color = getTheme().colors.white, children }: FullScreenProps) {
  const { top, bottom } = useInsets();
  const keyboardHeight = useKeyboardHeight();
  return (
    <Layer isVisible={isVisible} onBack={dismiss} label={label} animationType="slide">
      <View style={[styles.page, { backgroundColor: color, paddingTop: top, paddingBottom: Math.max(bottom, keyboardHeight) }]}>
        {children}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
