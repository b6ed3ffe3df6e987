import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';

/** Says when to call an ambulance. Shown on every page that may wait for the server, which can take half a minute on a bad connection. */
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
