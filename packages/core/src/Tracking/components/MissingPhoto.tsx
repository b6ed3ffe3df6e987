import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

/** In place of a meal's photo that another phone has taken: the server keeps it, but gives it back in the data export only. */
export function MissingPhoto() {
  const formatMessage = useFormatMessage();
  return (
    <Text type="small" style={[styles.text, { color: getTheme().colors.darkGrey }]}>
      {formatMessage({ id: 'tracking.photo.inDataExport' })}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 16, textAlign: 'center' } });
