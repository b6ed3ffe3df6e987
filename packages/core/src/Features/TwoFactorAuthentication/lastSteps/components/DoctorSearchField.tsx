import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { type Doctor } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Search, type SearchHandle } from '../../../../UI/search';
import { Text } from '../../../../UI/text';
import { searchLook } from './searchLook';

interface DoctorSearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
  onSelect: (doctor: Doctor) => void;
  /** Called when the user wants to enter the doctor's details manually. */
  onNotFound: () => void;
  results: readonly Doctor[];
  isSearching: boolean;
  showResults: boolean;
  placeholder: string;
  helpText: string;
}

export function DoctorSearchField(props: DoctorSearchFieldProps) {
  const { value, onChangeText, onSelect, onNotFound, results, isSearching, showResults, placeholder, helpText } = props;
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const field = useRef<SearchHandle>(null);
  return (
    <View>
      <Search
        {...searchLook(value)}
        ref={field}
        value={value}
        onChangeText={onChangeText}
        placeholder={placeholder}
        autoCapitalize="words"
        clearIcon
        onClear={() => field.current?.focus()}
        showLoadingIcon={isSearching}
        testID="docCheck_nameField"
      />
      {value === '' && (
        <Text type="small" style={[styles.help, { color: colors.grey }]}>
          {helpText}
        </Text>
      )}
      {showResults && results.length > 0 && (
        <FlatList
          data={results}
          keyExtractor={({ id }) => String(id)}
          initialNumToRender={10}
          maxToRenderPerBatch={10}
          windowSize={5}
          removeClippedSubviews
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[styles.list, { borderColor: colors.paleLilac }]}
          renderItem={({ item }) => <Result doctor={item} onPress={() => onSelect(item)} />}
          ListFooterComponent={
            <Row
              title={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.notfound' })}
              line={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.manualentry' })}
              onPress={onNotFound}
              testID="docCheck_notFound"
            />
          }
        />
      )}
      {showResults && value !== '' && results.length === 0 && !isSearching && (
        <View aria-live="polite" style={[styles.nothing, { backgroundColor: colors.ultraLightGrey }]}>
          <Text type="small" style={{ color: colors.darkGrey }}>
            {formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.noresults' })}
          </Text>
          <Button onPress={onNotFound} style={styles.manual}>
            <Text style={{ color: colors.primaryDark }}>{formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.entermanually' })}</Text>
          </Button>
        </View>
      )}
    </View>
  );
}

const Result = ({ doctor: { name, address }, onPress }: { doctor: Doctor; onPress: () => void }) => (
  <Row title={name} line={`${address.street}, ${address.postal_code} ${address.city}`} onPress={onPress} testID="docCheck_result" />
);

function Row({ title, line, onPress, testID }: { title: string; line: string; onPress: () => void; testID: string }) {
  const { colors, fonts } = getTheme();
  return (
    <Button onPress={onPress} testID={testID} style={[styles.row, { borderBottomColor: colors.ultraLightGrey }]}>
      <Text style={{ color: colors.black, fontFamily: fonts.medium }}>{title}</Text>
      <Text type="small" style={{ color: colors.darkGrey }}>
        {line}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  help: { marginTop: 8 },
  list: { maxHeight: 250, marginTop: 4, borderWidth: 1, borderRadius: 4 },
  row: { alignItems: 'flex-start', minHeight: 56, paddingHorizontal: 14, paddingVertical: 8, borderBottomWidth: 1 },
  nothing: { marginTop: 8, padding: 14, borderRadius: 4 },
  manual: { alignSelf: 'flex-start', minHeight: 44 },
});
