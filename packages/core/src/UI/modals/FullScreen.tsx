import { getTheme } from '@kelvo/theme';
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInsets, useKeyboardHeight } from '../layouts';
import { Layer } from './Layer';

export interface FullScreenProps {
  isVisible: boolean;
  dismiss: () => void;
  /** What a screen reader calls it. */
  label: string;
  color?: string;
  /** The page has a header that keeps clear of the notch itself. */
  reachesTop?: boolean;
  /** The field that the user comes for. Above another page such as this one, a field can't take the focus by itself. */
  field?: RefObject<{ focus: () => void } | null>;
  /** Made anew each time it opens. */
  children: ReactNode;
}

/** A page of its own above the one that opens it. */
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
