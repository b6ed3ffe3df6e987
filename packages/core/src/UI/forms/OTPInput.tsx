import { getTheme, SCREEN_WIDTH } from '@kelvo/theme';
import { useId, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { getErrorProps, FieldErrors, type FieldError } from './FieldErrors';
import { TextInput, type FormTextInputProps } from './TextInput';

/** Spreads six digits, each about 19 points wide, over the screen. On the narrowest phones the margins limit the spacing. */
const DIGIT_SPACING = Math.min(SCREEN_WIDTH / 11.5, (SCREEN_WIDTH - 32 - 6 * 19) / 7);

export interface OTPInputProps extends Omit<FormTextInputProps, 'onChange' | 'onChangeText' | 'style' | 'value'> {
  onChange?: (code: string) => void;
  error?: FieldError | null;
  style?: StyleProp<ViewStyle>;
  /** Has no effect: the field keeps its text itself. */
  value?: string;
}

/** The field for a code from a text message or email. The parent enables its button once the code is complete. */
export function OTPInput(props: OTPInputProps) {
  const { onChange, error, style, value: _, maxLength = 6, ...rest } = props;
  const [code, setCode] = useState('');
  const errorId = useId();
  return (
    <View>
      <View style={[styles.row, style]}>
        <TextInput
          // eslint-disable-next-line jsx-a11y/no-autofocus -- the code is all that its screens ask for
          autoFocus
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          autoComplete="one-time-code"
          inputMode="numeric"
          placeholder="######"
          placeholderTextColor={getTheme().colors.mediumGrey}
          maxFontSizeMultiplier={1} // large already, and six digits must fit
          style={styles.field}
          {...rest}
          accessibilityLabel="Code" // the same word in German and English
          {...getErrorProps(error, errorId)}
          maxLength={maxLength}
          value={code}
          onChangeText={(text) => {
            const next = text.slice(0, maxLength);
            if (next !== code) {
              setCode(next);
              onChange?.(next);
            }
          }}
        />
      </View>
      <FieldErrors id={errorId} error={error} style={styles.errors} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    fontSize: 30,
    lineHeight: 40,
    letterSpacing: DIGIT_SPACING,
    paddingLeft: DIGIT_SPACING,
    paddingRight: 0,
    textAlign: 'center',
  },
  errors: { marginLeft: 15 },
});
