import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { BaseAnimation, LottieAnimation } from '../../../UI/overlays';
import { Text } from '../../../UI/text';

export function Loader() {
  const formatMessage = useFormatMessage();
  const [animation] = useState(() => BaseAnimation({ primaryColor: getTheme().colors.primary }));
  return (
    <View role="status" style={styles.column}>
      <LottieAnimation source={animation} style={styles.animation} />
      <Text>{formatMessage({ id: 'recipe.common.loading', defaultMessage: 'Loading content...' })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  animation: { width: 80, height: 80 },
});
