/*
 * Shows a greeting above a name, both supplied by the dashboard's useGreeting hook, with a thin
 * line below.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useGreeting } from '../../../Dashboard/components';
import { Text } from '../../../UI/text';

export function Greeting() {
  // Both texts are limited to one line and ignore the system's font scaling, so a long name is cut
  // off and the height of the block stays the same.
  const { hello, name } = useGreeting();
  const { colors, typography } = getTheme();
  return (
    <View style={[styles.greeting, { borderBottomColor: colors.offWhite }]}>
      <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.hello, { color: colors.primary }]}>
        {hello}
      </Text>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1}
        style={[styles.name, { color: colors.black, fontFamily: typography.headerClinicalTrial }]}
      >
        {name}
      </Text>
    </View>
  );
}

/**
 * The line height of 36 leaves room around the font size of 30.
 */
const styles = StyleSheet.create({
  greeting: { paddingBottom: 16, borderBottomWidth: 1 },
  hello: { fontSize: 14 },
  name: { fontSize: 30, lineHeight: 36 },
});
