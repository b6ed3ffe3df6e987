/*
 * Shows the insurers that match a search as radio buttons, in a section of frequent ones followed
 * by a section of the others found. `providerSections` decides what belongs in each section; this
 * code adds the titles, drops empty sections and draws the rows. The selection belongs to the
 * parent: a press reports the provider through `onSelect`, and the mark moves only when the parent
 * passes it back as `selected`.
 */
import { getTheme } from '@kelvo/theme';
import { SectionList, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Text } from '../../../../UI/text';
import { type IdentityProvider } from '../model/broker';
import { capitalised, providerSections } from '../model/providerSections';

interface ProviderListProps {
  providers: readonly IdentityProvider[];
  search: string;
  /**
   * Compared by reference, so this must be an object from `providers`. A copy with the same issuer
   * would not be marked.
   */
  selected?: IdentityProvider;
  onSelect: (provider: IdentityProvider) => void;
}

export function ProviderList({ providers, search, selected, onSelect }: ProviderListProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  // One insurer can be in both sections. A search for "aok" finds AOK as a frequent insurer and
  // again in the full list, and if it is selected, both rows are marked.
  const { frequent, all } = providerSections(providers, search, selected);
  // Sections without a match are removed, which hides their titles. When both are empty, the list
  // has no sections at all and the text for a failed search appears instead.
  const sections = [
    { title: formatMessage({ id: 'onboarding.2FA.health-insurance-selection.textmostcommon' }), data: frequent },
    { title: formatMessage({ id: 'onboarding.2FA.health-insurance-selection.textalphabeticalorder' }), data: all },
  ].filter(({ data }) => data.length > 0);
  return (
    <SectionList
      role="radiogroup"
      sections={sections}
      keyExtractor={({ issuer }) => issuer}
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled={false}
      initialNumToRender={16}
      style={styles.list}
      renderSectionHeader={({ section: { title } }) => (
        <View style={[styles.header, { borderColor: colors.lightGrey }]}>
          <Text type="small" accessibilityRole="header" style={[styles.title, { color: colors.darkGrey }]}>
            {title}
          </Text>
        </View>
      )}
      renderItem={({ item }) => <ProviderRow provider={item} isSelected={item === selected} onPress={() => onSelect(item)} />}
      ItemSeparatorComponent={() => <View style={[styles.line, { backgroundColor: colors.lightGrey }]} />}
      ListEmptyComponent={
        <Text aria-live="polite" style={styles.nothing}>
          {formatMessage({ id: 'onboarding.2FA.health-insurance-selection.searchfailed' })}
        </Text>
      }
    />
  );
}

/**
 * The accessibility label and the visible text share the same capitalised name, while the provider
 * object itself keeps the original spelling that is passed on when the row is pressed.
 */
function ProviderRow({ provider, isSelected, onPress }: { provider: IdentityProvider; isSelected: boolean; onPress: () => void }) {
  const { colors } = getTheme();
  const name = capitalised(provider.organizationName);
  return (
    <Button role="radio" aria-checked={isSelected} accessibilityLabel={name} onPress={onPress} style={styles.row}>
      <View style={[styles.circle, { borderColor: isSelected ? colors.sea : colors.mediumGrey }]}>
        {isSelected && <View style={[styles.dot, { backgroundColor: colors.sea }]} />}
      </View>
      <Text style={[styles.name, { color: colors.black }]}>{name}</Text>
    </Button>
  );
}

/**
 * The circle is 24 wide with a border of 2 on each side, which leaves 20 inside; the centred dot
 * of 12 therefore has a gap of 4 all round. Changing one size means adjusting the others.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  header: { borderTopWidth: 1, borderBottomWidth: 1, paddingVertical: 10, marginTop: 8 },
  title: { textTransform: 'uppercase', letterSpacing: 1 },
  line: { height: 1 },
  row: { flexDirection: 'row', justifyContent: 'flex-start', gap: 14, minHeight: 52, paddingVertical: 8 },
  circle: { width: 24, height: 24, borderWidth: 2, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 12, height: 12, borderRadius: 6 },
  name: { flex: 1 },
  nothing: { textAlign: 'center', marginTop: 32 },
});
