import { getTheme } from '@kelvo/theme';
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../Language';
import { TemplateTextButton } from '../UI/buttons';
import { Text } from '../UI/text';
import { laterTexts } from './laterTexts';

/** Stands where a feature will be, and says so in one line. */
export function LaterScreen() {
  const { name } = useRoute();
  const navigation = useNavigation();
  const isGerman = useIntl().locale === 'de';
  const [german, english] = laterTexts[name] ?? ['Diese Seite kommt bald.', 'This page is coming soon.'];
  const label = isGerman ? 'Zurück' : 'Back';
  return (
    <View testID={`later_${name}`} style={[styles.page, { backgroundColor: getTheme().colors.ice }]}>
      <Text style={styles.line}>{isGerman ? german : english}</Text>
      {navigation.canGoBack() && navigation.getState()?.type === 'stack' ? (
        <TemplateTextButton title={label} accessibilityLabel={label} testID="later_back_button" onPress={() => navigation.goBack()} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 12 },
  line: { textAlign: 'center' },
});
