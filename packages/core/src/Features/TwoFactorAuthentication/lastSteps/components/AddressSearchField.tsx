import { useFormatMessage } from '../../../../Language';
import { Search } from '../../../../UI/search';
import { searchLook } from './searchLook';

interface AddressSearchFieldProps {
  value: string;
  onChangeText: (text: string) => void;
}

export function AddressSearchField({ value, onChangeText }: AddressSearchFieldProps) {
  const formatMessage = useFormatMessage();
  const { icon, ...look } = searchLook(value);
  return (
    <Search
      {...look}
      icon={{ ...icon, name: 'location' }}
      value={value}
      onChangeText={onChangeText}
      placeholder={formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.addressfield', defaultMessage: 'Adresse (Straße, PLZ, Stadt)' })}
      autoCapitalize="words"
      autoCorrect={false}
      maxLength={200}
      returnKeyType="next"
      submitBehavior="blurAndSubmit"
      clearIcon
      testID="docCheck_addressField"
    />
  );
}
