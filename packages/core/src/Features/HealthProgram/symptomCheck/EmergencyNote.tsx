import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';

/** When to call an ambulance. For each page that may wait for the server: on a bad line that takes half a minute. */
export function EmergencyNote() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  return (
    <Text type="small" style={[styles.note, { color: colors.dusk, borderLeftColor: colors.carrotRed, fontFamily: fonts.medium }]}>
      {formatMessage({ id: 'articles.program.riskChecker.emergency' })}
    </Text>
  );
}

const styles = StyleSheet.create({ note: { borderLeftWidth: 3, paddingLeft: 10, marginBottom: 4 } });
