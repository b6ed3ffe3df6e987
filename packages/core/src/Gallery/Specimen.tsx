import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../UI/text';

/** One control in one state, with a caption. */
export function Specimen({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.specimen}>
      <Text type="small" style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  specimen: { marginBottom: 24 },
  name: { fontSize: 12, lineHeight: 16, marginBottom: 8 },
});
