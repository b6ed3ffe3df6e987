import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

/** Shown instead of a meal's photo that was taken on another phone: the server returns such photos only in the data export. */
export function MissingPhoto() {
  const formatMessage = useFormatMessage();
  return (
    <Text type="small" style={[styles.text, { color: getTheme().colors.darkGrey }]}>
      {formatMessage({ id: 'tracking.photo.inDataExport' })}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 16, textAlign: 'center' } });
