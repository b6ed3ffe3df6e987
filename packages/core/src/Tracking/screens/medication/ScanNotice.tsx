import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { Loading } from '../../../UI/loading';

const texts = {
  loading: {
    title: 'addtracking.medications.barcodeScanner.permission.loading.title',
    description: 'addtracking.medications.barcodeScanner.permission.loading.description',
  },
  denied: {
    title: 'addtracking.medications.barcodeScanner.permission.denied.title',
    description: 'addtracking.medications.barcodeScanner.permission.denied.description',
  },
  request: {
    title: 'addtracking.medications.barcodeScanner.permission.request.title',
    description: 'addtracking.medications.barcodeScanner.permission.request.description',
  },
  unavailable: {
    title: 'addtracking.medications.barcodeScanner.permission.unavailable.title',
    description: 'addtracking.medications.barcodeScanner.permission.unavailable.description',
  },
} as const;

interface ScanNoticeProps {
  name: keyof typeof texts;
  /** Asks for access to the camera. Omitted when asking can't help. */
  onPress?: () => void;
  onCancel: () => void;
}

/** Shown instead of the camera's picture when that is not available. */
export function ScanNotice({ name, onPress, onCancel }: ScanNoticeProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const white = { color: colors.white };
  return (
    <View accessibilityLiveRegion="polite" style={styles.notice}>
      <Text accessibilityRole="header" style={[styles.title, white, { fontFamily: fonts.semibold }]}>
        {formatMessage({ id: texts[name].title })}
      </Text>
      <Text style={[styles.description, white]}>{formatMessage({ id: texts[name].description })}</Text>
      {name === 'loading' ? (
        <Loading color={colors.white} />
      ) : (
        <View style={styles.buttons}>
          {onPress && (
            <Button onPress={onPress} style={[styles.button, { backgroundColor: colors.white }]}>
              <Text style={{ color: colors.black }}>
                {formatMessage({ id: 'addtracking.medications.barcodeScanner.permission.request.cta' })}
              </Text>
            </Button>
          )}
          <Button onPress={onCancel} style={[styles.button, styles.outlined, { borderColor: colors.white }]}>
            <Text style={white}>{formatMessage({ id: '_common.cancel' })}</Text>
          </Button>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, justifyContent: 'center', paddingHorizontal: 32, gap: 16 },
  title: { fontSize: 20, lineHeight: 28, textAlign: 'center' },
  description: { textAlign: 'center' },
  buttons: { gap: 12, marginTop: 8 },
  button: { minHeight: 48, paddingHorizontal: 16, borderRadius: 24 },
  outlined: { borderWidth: 1 },
});
