import { getTheme } from '@kelvo/theme';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';

export function InfoBox({ message, style }: { message?: string; style?: StyleProp<ViewStyle> }) {
  const color = getTheme().colors.darkGrey;
  return message ? (
    <View style={[styles.row, style]}>
      <Icon name="info" size={18} color={color} />
      <Text type="small" style={[styles.text, { color }]}>
        {message}
      </Text>
    </View>
  ) : null;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 }, text: { flex: 1 } });
