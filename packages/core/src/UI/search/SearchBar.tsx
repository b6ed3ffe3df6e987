import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type MessageId, useFormatMessage } from '../../Language';
import { Search, type SearchProps } from './Search';
import { Button } from '../buttons';
import { Text } from '../text';

export interface SearchBarProps extends Pick<SearchProps, 'ref' | 'autoFocus' | 'placeholder' | 'testID' | 'value' | 'onChangeText'> {
  /** The message id for the text of the right button. */
  done: '_common.add' | '_common.save';
  onCancel: () => void;
  onDone: () => void;
}

/** The top of a page on which the user searches and selects items: the buttons "Cancel" and `done`, and the search field. */
export function SearchBar({ done, onCancel, onDone, ...field }: SearchBarProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const button = (id: MessageId, onPress: () => void) => (
    <Button onPress={onPress} style={styles.button}>
      <Text style={{ color: colors.primaryDark, fontFamily: fonts.medium }}>{formatMessage({ id })}</Text>
    </Button>
  );
  return (
    <View>
      <View style={styles.buttons}>
        {button('_common.cancel', onCancel)}
        {button(done, onDone)}
      </View>
      <Search
        {...field}
        clearIcon
        lightTheme
        round
        containerStyle={{ backgroundColor: colors.white }}
        inputStyle={{ backgroundColor: colors.ultraLightGrey }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { height: 48, flexDirection: 'row', justifyContent: 'space-between' },
  button: { height: 48, paddingHorizontal: 16 },
});
