import { getTheme } from '@kelvo/theme';
import { useDeferredValue, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { Button } from '../buttons';
import { Touchable } from '../buttons/Touchable';
import { TextInput } from '../forms/TextInput';
import { Icon } from '../icons';
import { useInsets } from '../useInsets';
import { Text } from '../text';
import { searchCountries, type Country } from './countries';

const ROW = 52;

interface CountryListProps {
  countries: readonly Country[];
  selected: string;
  searchPlaceholder?: string;
  filterTestID?: string;
  filterAccessibilityLabel?: string;
  onPick: (code: string) => void;
  onClose: () => void;
}

export function CountryList({
  countries,
  selected,
  searchPlaceholder,
  filterTestID,
  filterAccessibilityLabel,
  onPick,
  onClose,
}: CountryListProps) {
  const { colors, fonts } = getTheme();
  const { formatMessage } = useIntl();
  const insets = useInsets();
  const [query, setQuery] = useState('');
  const found = searchCountries(countries, useDeferredValue(query));
  return (
    <View style={[styles.screen, { backgroundColor: colors.white, paddingTop: insets.top }]}>
      <View style={styles.head}>
        <View style={styles.search}>
          <View style={styles.glass}>
            <Icon name="search" size={20} color={colors.darkGrey} />
          </View>
          <TextInput
            value={query}
            onChangeText={setQuery}
            placeholder={searchPlaceholder}
            testID={filterTestID}
            accessibilityLabel={searchPlaceholder || filterAccessibilityLabel}
            autoCorrect={false}
            returnKeyType="search"
            style={styles.field}
          />
        </View>
        <Button onPress={onClose} hitSlop={8}>
          <Text style={{ color: colors.primaryDark }}>{formatMessage({ id: '_common.close', defaultMessage: 'Close' })}</Text>
        </Button>
      </View>
      <FlatList
        data={found}
        keyExtractor={({ code }) => code}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={16}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        contentContainerStyle={{ paddingBottom: insets.bottom }}
        ListEmptyComponent={
          <Text aria-live="polite" style={styles.nothing}>
            {formatMessage({ id: 'recipe.common.noResults', defaultMessage: 'No results' })}
          </Text>
        }
        renderItem={({ item: { code, name, flag, callingCode } }) => (
          <Touchable
            testID={`country_${code}`}
            onPress={() => {
              onPick(code);
            }}
            style={styles.row}
          >
            <Text aria-hidden style={styles.flag}>
              {flag}
            </Text>
            <Text numberOfLines={1} style={[styles.name, { color: colors.black }, code === selected && { fontFamily: fonts.semibold }]}>
              {name}
            </Text>
            <Text>+{callingCode}</Text>
          </Touchable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 8 },
  search: { flex: 1, justifyContent: 'center' },
  glass: { position: 'absolute', left: 12, zIndex: 1, pointerEvents: 'none' },
  field: { marginBottom: 0, paddingVertical: 9, paddingLeft: 42 },
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  flag: { minWidth: 28 },
  name: { flex: 1 },
  nothing: { textAlign: 'center', marginTop: 32 },
});
