import { useEffect, useId, useSyncExternalStore } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { onBackPress } from '../backButton';
import { type Alert, type AlertButton, close, currentAlert, onAlertChange } from './queue';

interface Props {
  /** Of the buttons' texts. */
  color?: string;
}

/** Draws the alerts. Stands once in the root of the app, beside everything else. */
export function AlertHost({ color = '#1f1f24' }: Props) {
  const shown = useSyncExternalStore(onAlertChange, currentAlert);
  return shown ? <AlertDialog alert={shown} color={color} /> : null;
}

/** What Back, Escape and a tap beside the dialog do: nothing, unless the user may cancel. */
function cancellation(alert: Alert): (() => void) | undefined {
  const button = alert.buttons.find(({ style }) => style === 'cancel');
  if (!button && !alert.cancelable) {
    return undefined;
  }
  return () => {
    close(alert, alert.onDismiss ?? button?.onPress);
  };
}

function AlertDialog({ alert, color }: { alert: Alert; color: string }) {
  const id = useId();
  const cancel = cancellation(alert);
  useEffect(
    () =>
      onBackPress(() => {
        cancellation(alert)?.();
        return true;
      }),
    [alert],
  );
  return (
    <Modal transparent animationType="fade" onRequestClose={cancel} aria-labelledby={`${id}-title`}>
      <Pressable style={styles.backdrop} onPress={cancel} aria-hidden focusable={false} />
      <View style={styles.centre} pointerEvents="box-none">
        <View role="alertdialog" aria-modal aria-labelledby={`${id}-title`} aria-describedby={`${id}-text`} style={styles.dialog}>
          <ScrollView contentContainerStyle={styles.texts}>
            <Text nativeID={`${id}-title`} style={styles.title}>
              {alert.title}
            </Text>
            {alert.text ? (
              <Text nativeID={`${id}-text`} style={styles.text}>
                {alert.text}
              </Text>
            ) : null}
          </ScrollView>
          <Buttons alert={alert} color={color} />
        </View>
      </View>
    </Modal>
  );
}

/** Two short answers stand side by side, everything else one below the other. */
function Buttons({ alert, color }: { alert: Alert; color: string }) {
  const { buttons } = alert;
  const isRow = buttons.length === 2 && buttons.every(({ text }) => text.length <= 14);
  return (
    <View style={isRow && styles.row}>
      {buttons.map((button, index) => (
        <Pressable
          key={index}
          role="button"
          onPress={() => {
            close(alert, button.onPress);
          }}
          style={({ pressed }) => [styles.button, isRow && styles.half, isRow && index > 0 && styles.divided, pressed && styles.pressed]}
        >
          <Text style={[styles.answer, { color: colorOf(button, color) }, button.style === 'cancel' && styles.cancel]}>{button.text}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const colorOf = ({ style }: AlertButton, color: string) => (style === 'destructive' ? '#c22a1f' : color);

const line = '#d9dadf';
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, backgroundColor: 'rgba(20, 20, 28, 0.45)' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  dialog: { width: '100%', maxWidth: 320, maxHeight: '100%', borderRadius: 16, overflow: 'hidden', backgroundColor: '#fff' },
  texts: { padding: 20, gap: 8 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '600', textAlign: 'center', color: '#1f1f24' },
  text: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: '#4b4c57' },
  row: { flexDirection: 'row' },
  button: { minHeight: 48, padding: 12, justifyContent: 'center', borderTopWidth: 1, borderColor: line },
  half: { flex: 1 },
  divided: { borderLeftWidth: 1 },
  pressed: { backgroundColor: '#f0f0f3' },
  answer: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  cancel: { fontWeight: '400' },
});
