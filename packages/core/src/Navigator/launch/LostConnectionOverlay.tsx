import { getTheme } from '@kelvo/theme';
import { Modal, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { LostConnection } from './LostConnection';

const nothing = () => undefined;

export function LostConnectionOverlay({ onRefetch }: { onRefetch: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors, spacing } = getTheme();
  const title = formatMessage({ id: 'lost.connection.overlay.message', defaultMessage: 'Keine Verbindung zum Server!' });
  return (
    <Modal aria-label={title} transparent visible animationType="fade" onRequestClose={nothing}>
      <View style={[StyleSheet.absoluteFill, styles.veil, { backgroundColor: colors.white }]} />
      <View role="alert" testID="lost_connection_overlay" style={styles.notice}>
        <LostConnection />
        <Text style={[styles.text, { fontSize: 14, color: colors.orangeRed, marginTop: spacing.sm }]}>{title}</Text>
        <Text style={[styles.text, { fontSize: 13, color: colors.mediumGrey, marginTop: spacing.sm }]}>
          {formatMessage({
            id: 'lost.connection.overlay.description',
            defaultMessage: 'Bitte überprüfe deine Verbindung und versuche es später erneut.',
          })}
        </Text>
      </View>
      <View style={[styles.retry, { left: spacing.md, right: spacing.md }]}>
        <TemplateButton
          title={formatMessage({ id: 'lost.connection.overlay.refresh', defaultMessage: 'Erneut versuchen' })}
          onPress={onRefetch}
          testID="network_provider_refresh_button"
          accessibilityLabel="Network Provider Refresh Button"
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { opacity: 0.95 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center', maxWidth: 250 },
  retry: { position: 'absolute', bottom: 70 },
});
