import { type RefObject } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { MAX_TEXT_SCALE, scaleTextStyle } from '../textScale';
import { type Alert, type AlertButton, close } from './queue';

interface Props {
  alert: Alert;
  color: string;
  /** Receives the least destructive button. It gets the keyboard focus first, so that a hasty Enter destroys nothing. */
  safeButton: RefObject<View | null>;
}

const longestSideBySide = 14;
/** Limits how far the text of side-by-side buttons grows: larger letters could break a long word in two. */
const maxScaleSideBySide = 1.1;

const safest = (buttons: AlertButton[]) =>
  buttons.find(({ style }) => style === 'cancel') ?? buttons.find(({ style }) => style !== 'destructive') ?? buttons[0];

/** Places two buttons with short texts side by side, and all others one below the other. */
export function AlertButtons({ alert, color, safeButton }: Props) {
  const { buttons } = alert;
  const isRow = buttons.length === 2 && buttons.every(({ text }) => text.length <= longestSideBySide);
  return (
    <View style={isRow && styles.row}>
      {buttons.map((button, index) => (
        <Pressable
          key={index}
          ref={button === safest(buttons) ? safeButton : undefined}
          role="button"
          onPress={() => {
            close(alert, button.onPress);
          }}
          style={({ pressed }) => [styles.button, isRow && styles.half, isRow && index > 0 && styles.divided, pressed && styles.pressed]}
        >
          <Text
            style={scaleTextStyle(
              [styles.text, { color: button.style === 'destructive' ? '#c22a1f' : color }, button.style === 'cancel' && styles.cancel],
              isRow ? maxScaleSideBySide : MAX_TEXT_SCALE,
            )}
          >
            {button.text}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { minHeight: 48, padding: 12, justifyContent: 'center', borderTopWidth: 1, borderColor: '#d9dadf' },
  half: { flex: 1 },
  divided: { borderLeftWidth: 1 },
  pressed: { backgroundColor: '#f0f0f3' },
  text: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  cancel: { fontWeight: '400' },
});
