import { locale } from '@kelvo/platform/device';
import { restartApp } from '@kelvo/platform/restart';
import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

const texts = {
  de: { title: 'Das hat leider nicht geklappt', text: 'Deine gespeicherten Einträge sind sicher.', button: 'App neu starten' },
  en: { title: 'Something went wrong', text: 'Your saved entries are safe.', button: 'Restart the app' },
};

interface Props {
  onCrash: (error: unknown) => void;
  children: ReactNode;
}

/** Shows a restart page after a crash. Uses neither the theme nor the translations, because they may be part of what has crashed. */
export class CrashBoundary extends Component<Props, { hasCrashed: boolean }> {
  override state = { hasCrashed: false };

  static getDerivedStateFromError() {
    return { hasCrashed: true };
  }

  override componentDidCatch(error: unknown) {
    this.props.onCrash(error);
  }

  override render() {
    if (!this.state.hasCrashed) {
      return this.props.children;
    }
    const { title, text, button } = texts[locale().startsWith('en') ? 'en' : 'de'];
    return (
      <View role="alert" style={styles.page}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
        <Pressable role="button" testID="crash_restart_button" style={styles.button} onPress={() => void restartApp()}>
          <Text style={styles.label}>{button}</Text>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24, backgroundColor: '#F2F7F3' },
  title: { fontSize: 21, textAlign: 'center', color: '#150B2C' },
  text: { fontSize: 16, textAlign: 'center', color: '#505b7d' },
  button: { marginTop: 12, paddingVertical: 14, paddingHorizontal: 28, borderRadius: 28, backgroundColor: '#198745' },
  label: { fontSize: 16, color: '#fff' },
});
