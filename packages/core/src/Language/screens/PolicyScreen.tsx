/*
 * Shows a legal document as Markdown on a page of its own, with a close button on top. The route
 * decides which one: its `policyType` counts first, and without it the route `Privacy` shows the
 * terms of use and any other an empty page. `documentOf` looks the text up during rendering, in
 * the language that holds at that moment.
 */
import { APPBAR_HEIGHT, useTheme } from '@kelvo/theme';
import { imprint } from '@kelvo/translations/imprint';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Markdown } from '../../Markdown';
import { RoundCloseButton } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { getDeviceLocale } from '../languageRule';
import { getPrivacyPolicyByCountry, getTermsOfUseByCountry } from '../legal/legalDocuments';
import { PolicyTypeWithoutStrings, PolicyTypeWithStrings } from '../legal/policyTypes';

type PolicyType = PolicyTypeWithoutStrings | PolicyTypeWithStrings;
type Routes = Record<'Privacy' | 'Policy', { policyType?: PolicyType } | undefined>;

/**
 * One switch serves both enums, as one has numbers and the other strings. The terms have the
 * number 0, so a missing type must be compared with `undefined` and not tested for being falsy.
 * Both privacy values end in the default branch.
 */
function documentOf(type?: PolicyType): string {
  switch (type) {
    case undefined:
      return '';
    case PolicyTypeWithoutStrings.TERMS:
    case PolicyTypeWithStrings.TERMS:
      return getTermsOfUseByCountry();
    case PolicyTypeWithStrings.IMPRINT:
      return imprint[getDeviceLocale()];
    default:
      return getPrivacyPolicyByCountry();
  }
}

/**
 * The close button stands outside the scroll view, so it stays in place while the document moves.
 * Its offset centres a height of 32 in the app bar: with a bar of 56, it would lie 12 below the
 * inset.
 */
export function PolicyScreen() {
  const { name, params } = useRoute<RouteProp<Routes>>();
  const navigation = useNavigation();
  const insets = useInsets();
  const { theme, markdownStyles } = useTheme();
  const { colors, fonts } = theme;
  return (
    <View style={[styles.page, { backgroundColor: colors.white, paddingTop: insets.top }]}>
      <ScrollView contentContainerStyle={[styles.document, { paddingBottom: insets.bottom + 24 }]}>
        <Markdown styles={markdownStyles({ color: colors.dusk2, fontSize: 16, fontFamily: fonts.regular })}>
          {documentOf(params?.policyType ?? (name === 'Privacy' ? PolicyTypeWithoutStrings.TERMS : undefined))}
        </Markdown>
      </ScrollView>
      <RoundCloseButton
        style={[styles.close, { top: insets.top + (APPBAR_HEIGHT - 32) / 2 }]}
        onPress={() => {
          navigation.goBack();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Keeps the title clear of the close button.
  document: { marginTop: 56, marginHorizontal: 16 },
  close: { position: 'absolute', right: 16 },
});
