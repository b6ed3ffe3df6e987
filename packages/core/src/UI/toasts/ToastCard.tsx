import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorDrawing, SuccessCheck, WarningDrawing } from '../icons';
import { useInsets } from '../useInsets';
import { Text } from '../text';

export type ToastType = 'success' | 'warning' | 'error';

export interface Toast {
  title: string;
  message: string;
  type?: ToastType;
}

const kinds = {
  success: { color: 'primary', Drawing: SuccessCheck },
  warning: { color: 'riskyYellow', Drawing: WarningDrawing },
  error: { color: 'orangeRed', Drawing: ErrorDrawing },
} as const;

export function ToastCard({ toast, onTouched }: { toast: Toast; onTouched: () => void }) {
  const insets = useInsets();
  const { colors, fonts } = getTheme();
  const { color: token, Drawing } = kinds[toast.type ?? 'success'];
  const color = colors[token];
  const card = useRef<View>(null);
  useTapPause(toast, card); // the toast covers the top bar, so a double tap on "Save" would close it unread
  return (
    <View style={[styles.overlay, { top: insets.top }]} pointerEvents="box-none">
      <View
        ref={card}
        testID="toast"
        role="alert"
        style={[styles.card, { backgroundColor: colors.white, borderColor: color }]}
        // A finger that slides off the card counts as a touch too.
        onStartShouldSetResponder={() => true}
        onResponderRelease={(event) => {
          event.preventDefault(); // otherwise the browser clicks what lies below the card, which is gone by then
          onTouched();
        }}
        onResponderTerminate={onTouched}
      >
        <Drawing />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.title, { color, fontFamily: fonts.semibold }]}>
            {toast.title}
          </Text>
          <Text numberOfLines={2} style={[styles.message, { color }]}>
            {toast.message}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', left: 0, right: 0, padding: 12, zIndex: 1000 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    borderWidth: 0.2,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 8,
    elevation: 3,
  },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20 },
  message: { fontSize: 12, lineHeight: 16 },
});
