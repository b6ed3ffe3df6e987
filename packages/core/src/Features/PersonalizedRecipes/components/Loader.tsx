/*
 * Shows a centred animation with a loading text under it; the parent renders it while waiting and
 * removes it afterwards, as it has no timer or state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { LoadingAnimation } from '../../../UI/overlays';
import { Text } from '../../../UI/text';

export function Loader() {
  const formatMessage = useFormatMessage();
  return (
    <View role="status" style={styles.column}>
      <LoadingAnimation />
      <Text>{formatMessage({ id: 'recipe.common.loading', defaultMessage: 'Loading content...' })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
