import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';

export function BarcodeScanHeader({ onBackPress }: { onBackPress: () => void }) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const white = { color: colors.white };
  return (
    <View style={[styles.bar, { backgroundColor: colors.primary }]}>
      <Button onPress={onBackPress} style={styles.side}>
        <Text type="small" numberOfLines={1} style={white}>
          {formatMessage({ id: '_common.cancel' })}
        </Text>
      </Button>
      <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, white, { fontFamily: fonts.semibold }]}>
        {formatMessage({ id: 'addtracking.medications.barcodeScanner.title' })}
      </Text>
      <View style={styles.side} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { width: '25%', minHeight: 44 },
  title: { flex: 1, textAlign: 'center' },
});
