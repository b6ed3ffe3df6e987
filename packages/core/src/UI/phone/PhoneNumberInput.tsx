import { getTheme } from '@kelvo/theme';
import { useId, useImperativeHandle, useMemo, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { getErrorProps, FieldErrors } from '../forms/FieldErrors';
import { TextInput } from '../forms/TextInput';
import { focusFrame, useFocus } from '../forms/useFocus';
import { Icon } from '../icons';
import { Layer } from '../modals/Layer';
import { Text } from '../text';
import { callingCodeOf, countriesIn } from './countries';
import { CountryList } from './CountryList';
import { isValidNumber } from './isValidNumber';

export interface PhoneInputHandle {
  /** Whether the national number can exist in the selected country. */
  isValidNumber: (national: string) => boolean;
  /** The calling code of the selected country: digits without "+". */
  getCallingCode: () => string;
}

export interface PhoneNumberInputProps {
  forwardedRef?: Ref<PhoneInputHandle>;
  autoFocus?: boolean;
  /** The national number as typed. */
  value?: string;
  onChangeText?: (national: string) => void;
  /** Set by the parent, which can call `isValidNumber` of the `PhoneInputHandle`. */
  isValid?: boolean;
  notValidErrorMessage?: string;
  placeholder?: string;
  countrySearchPlaceholder?: string;
  filterTestID?: string;
  filterAccessibilityLabel?: string;
  textInputTestID?: string;
  textInputAccessibilityLabel?: string;
  /** Two-letter code of the country that is selected at first. */
  defaultCode?: string;
  /** Three-letter code of the language for the country names. */
  countryTranslation?: string;
}

export function PhoneNumberInput({
  forwardedRef,
  autoFocus,
  value = '',
  onChangeText,
  isValid = false,
  notValidErrorMessage,
  placeholder,
  countrySearchPlaceholder,
  filterTestID,
  filterAccessibilityLabel,
  textInputTestID,
  textInputAccessibilityLabel,
  defaultCode = 'DE',
  countryTranslation = 'deu',
}: PhoneNumberInputProps) {
  const { colors } = getTheme();
  const [code, setCode] = useState(defaultCode);
  const [isListOpen, setListOpen] = useState(false);
  const countries = useMemo(() => countriesIn(countryTranslation), [countryTranslation]);
  const country = countries.find((each) => each.code === code);
  useImperativeHandle(
    forwardedRef,
    () => ({ isValidNumber: (national) => isValidNumber(code, national), getCallingCode: () => callingCodeOf(code) }),
    [code],
  );

  const { isFocused, ...focus } = useFocus(autoFocus);
  const errorId = useId();
  const isWrong = value !== '' && !isValid;
  const error = isWrong ? notValidErrorMessage : undefined;
  const judged = isWrong ? colors.darkOrange : colors.sea;
  const closeList = () => {
    setListOpen(false);
  };
  return (
    <View>
      <View
        style={[
          styles.box,
          { backgroundColor: colors.white, borderColor: value === '' ? colors.grey : judged },
          isFocused && focusFrame(judged),
        ]}
      >
        <Touchable
          onPress={() => {
            setListOpen(true);
          }}
          style={styles.country}
        >
          <Text role="img" accessibilityLabel={country?.name} style={[styles.flag, { color: colors.black }]}>
            {country?.flag}
          </Text>
          <Icon name="chevronDown" size={14} color={colors.darkGrey} />
          <Text style={{ color: colors.black }}>+{country?.callingCode}</Text>
        </Touchable>
        <TextInput
          {...focus}
          {...getErrorProps(error, errorId)}
          // eslint-disable-next-line jsx-a11y/no-autofocus -- the screens decide
          autoFocus={autoFocus}
          value={value}
          onChangeText={onChangeText}
          placeholder={placeholder}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          textContentType="telephoneNumber"
          testID={textInputTestID}
          accessibilityLabel={placeholder || textInputAccessibilityLabel}
          style={[styles.number, { color: colors.black }]}
        />
      </View>
      <FieldErrors id={errorId} error={error} style={styles.error} />
      <Layer isVisible={isListOpen} onBack={closeList} animationType="slide" label={countrySearchPlaceholder}>
        <CountryList
          countries={countries}
          selected={code}
          searchPlaceholder={countrySearchPlaceholder}
          filterTestID={filterTestID}
          filterAccessibilityLabel={filterAccessibilityLabel}
          onClose={closeList}
          onPick={(picked) => {
            setCode(picked);
            closeList();
          }}
        />
      </Layer>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 5 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 56, paddingLeft: 14, paddingRight: 4 },
  flag: { fontSize: 18, lineHeight: 28 },
  number: { flex: 1, minWidth: 0, marginBottom: 0, borderWidth: 0, paddingHorizontal: 10, outlineWidth: 0, outlineStyle: 'solid' },
  error: { marginTop: 4, marginBottom: 0 },
});
