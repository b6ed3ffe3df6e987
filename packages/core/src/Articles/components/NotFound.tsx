import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

export const NotFound = memo(function NotFound() {
  const formatMessage = useFormatMessage();
  const text = [styles.text, { color: getTheme().colors.dusk2 }];
  return (
    <View style={styles.column}>
      <Text type="header3" style={text}>
        {formatMessage({ id: 'articles.notFound.awwwSnap!', defaultMessage: 'Aww snap!' })}
      </Text>
      <Text style={text}>
        {formatMessage({
          id: 'articles.notFound.somethingWentWrong',
          defaultMessage: "Something went wrong, we couldn't find item you're looking for.",
        })}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 8 },
  text: { textAlign: 'center' },
});
