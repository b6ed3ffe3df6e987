import { getTheme } from '@kelvo/theme';
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInsets, useKeyboardHeight } from '../layouts';
import { Layer } from './Layer';

export interface FullScreenProps {
  isVisible: boolean;
  dismiss: () => void;
  /** The accessible name of the page. */
  label: string;
  color?: string;
  /** Adds no padding for the notch, because the header of the page does so itself. */
  reachesTop?: boolean;
  /** The field to focus once the page is open. `autoFocus` doesn't work when the page opens above another `FullScreen`. */
  field?: RefObject<{ focus: () => void } | null>;
  /** Mounted anew each time the page opens. */
  children: ReactNode;
}

/** A page that covers the whole screen, above the page that opens it. */
export function FullScreen({
  isVisible,
  dismiss,
  label,
  color = getTheme().colors.white,
  reachesTop = false,
  field,
  children,
}: FullScreenProps) {
  const { top, bottom } = useInsets();
  const keyboardHeight = useKeyboardHeight();
  const [isOnTop, setOnTop] = useState(false);
  useEffect(() => {
    if (isOnTop) {
      field?.current?.focus();
    }
  }, [isOnTop, field]);
  return (
    <Layer
      isVisible={isVisible}
      onBack={dismiss}
      label={label}
      animationType="slide"
      onShow={() => {
        setOnTop(true);
      }}
      onHidden={() => {
        setOnTop(false);
      }}
    >
      <View
        style={[styles.page, { backgroundColor: color, paddingTop: reachesTop ? 0 : top, paddingBottom: Math.max(bottom, keyboardHeight) }]}
      >
        {children}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
