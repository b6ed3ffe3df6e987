import { useEffect, useId, useRef, useState } from 'react';
import { Animated, Modal, ScrollView, StyleSheet, Text, View } from 'react-native';

import { onBackPress } from '../backButton';
import { scaleTextStyle } from '../textScale';
import { AlertButtons } from './AlertButtons';
import { type Alert, close } from './queue';

/** Runs on Back, Escape and a tap beside the dialog. Does nothing unless the alert has a cancel button or is `cancelable`. */
function cancel(alert: Alert) {
  const button = alert.buttons.find(({ style }) => style === 'cancel');
  if (button || alert.cancelable) {
    close(alert, alert.onDismiss ?? button?.onPress);
  }
}

export function AlertDialog({ alert, color }: { alert: Alert; color: string }) {
  const id = useId();
  const safeButton = useRef<View>(null);
  const [opacity] = useState(() => new Animated.Value(0));
  const leave = () => {
    cancel(alert);
  };
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 150, useNativeDriver: false }).start();
    return onBackPress(() => {
      cancel(alert);
      return true;
    });
  }, [alert, opacity]);
  return (
    <Modal
      transparent
      aria-labelledby={`${id}-title`}
      onShow={() => {
        safeButton.current?.focus();
      }}
      onRequestClose={leave}
    >
      <Animated.View style={[styles.screen, { opacity }]}>
        <View testID="alert-backdrop" style={styles.backdrop} onStartShouldSetResponder={() => true} onResponderRelease={leave} />
        <View role="alertdialog" aria-modal aria-labelledby={`${id}-title`} aria-describedby={`${id}-text`} style={styles.dialog}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
            <Text nativeID={`${id}-title`} style={scaleTextStyle(styles.title)}>
              {alert.title}
            </Text>
            {alert.text ? (
              <Text nativeID={`${id}-text`} style={scaleTextStyle(styles.text)}>
                {alert.text}
              </Text>
            ) : null}
          </ScrollView>
          <AlertButtons alert={alert} color={color} safeButton={safeButton} />
        </View>
      </Animated.View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: 'rgba(20, 20, 28, 0.45)' },
  dialog: { width: '100%', maxWidth: 320, maxHeight: '100%', borderRadius: 16, overflow: 'hidden', backgroundColor: '#fff' },
  scroll: { flexGrow: 0 },
  texts: { padding: 20, gap: 8 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '600', textAlign: 'center', color: '#1f1f24' },
  text: { fontSize: 15, lineHeight: 21, textAlign: 'center', color: '#4b4c57' },
});
