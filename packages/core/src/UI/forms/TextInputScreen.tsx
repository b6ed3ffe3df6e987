import { getTheme } from '@kelvo/theme';
import { type Ref, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../buttons';
import { NavigationHeader } from '../layouts';
import { testConstants } from '../testIds';
import { Text } from '../text';
import { TextInput } from './TextInput';

export interface TextInputScreenProps {
  /** The text field. */
  ref?: Ref<PlatformTextInput>;
  title: string;
  subtitle: string;
  secureTextEntry?: boolean;
  validate: (text: string) => boolean;
  proceed: (text: string) => void;
  cancel: () => void;
}

/** A screen with a single text field. */
export function TextInputScreen({ ref, title, subtitle, secureTextEntry, validate, proceed, cancel }: TextInputScreenProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const [input, setInput] = useState('');
  const isValid = validate(input);
  const submit = () => {
    if (isValid) {
      proceed(input);
    }
  };
  const { inputID, okButtonID } = testConstants.general.textInput;
  return (
    <View style={[styles.screen, { backgroundColor: colors.white }]}>
      <NavigationHeader
        title={title}
        leftButton={{
          text: formatMessage({ id: '_common.cancel' }),
          textStyle: { color: colors.white, fontSize: 15 },
          onLeftButtonPress: cancel,
        }}
        shouldUpdate
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text gutterBottom>{subtitle}</Text>
        <TextInput
          ref={ref}
          // eslint-disable-next-line jsx-a11y/no-autofocus -- the user came to type
          autoFocus
          autoCorrect={false}
          accessibilityLabel={title}
          testID={inputID}
          secureTextEntry={secureTextEntry}
          value={input}
          onChangeText={setInput}
          onSubmitEditing={submit}
        />
        <Button disabled={!isValid} testID={okButtonID} onPress={submit} style={styles.button}>
          <Text style={{ color: isValid ? colors.primary : colors.mediumGrey }}>{formatMessage({ id: 'profile.debug.OK' })}</Text>
        </Button>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { padding: 20 },
  button: { minHeight: 48 },
});
