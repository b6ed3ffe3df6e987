/*
 * Draws the page that stands in for a feature still to come. The route's name selects a pair of
 * lines from `laterTexts`, with a general pair if there is none, and the formatter's locale picks
 * one of the two. A back button appears only where `isAbovePage` finds an earlier page in a stack.
 */
import { getTheme } from '@kelvo/theme';
import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { useIntl } from '../Language';
import { TemplateTextButton } from '../UI/buttons';
import { Text } from '../UI/text';
import { laterTexts } from './laterTexts';

type Navigation = NavigationProp<Record<string, object | undefined>>;

/** Behind the first page of a tab there is only another tab. */
function isAbovePage(navigation: Navigation | undefined): boolean {
  // The first page of a stack asks the parent navigator: inside another stack at index 1 the
  // answer is true. A tab navigator ends the search with false, even if a stack lies further out.
  // Without a navigator the type is undefined, which ends it as well.
  const { type, index = 0 } = navigation?.getState() ?? {};
  return type === 'stack' && (index > 0 || isAbovePage(navigation?.getParent()));
}

/** Stands where a feature will be: says so in one line. */
export function LaterScreen() {
  const { name } = useRoute();
  const navigation = useNavigation<Navigation>();
  const isGerman = useIntl().locale === 'de';
  const [german, english] = laterTexts[name] ?? ['Diese Seite kommt bald.', 'This page is coming soon.'];
  const label = isGerman ? 'Zurück' : 'Back';
  return (
    <ScrollView testID={`later_${name}`} style={{ backgroundColor: getTheme().colors.ice }} contentContainerStyle={styles.page}>
      <Text style={styles.line}>{isGerman ? german : english}</Text>
      {isAbovePage(navigation) ? (
        <TemplateTextButton title={label} accessibilityLabel={label} testID="later_back_button" onPress={() => navigation.goBack()} />
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 12 },
  line: { textAlign: 'center' },
});
