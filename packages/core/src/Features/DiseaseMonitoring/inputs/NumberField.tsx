import { getTheme } from '@kelvo/theme';
import { type ReactNode, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { CustomTextInput } from '../../../UI/forms';
import { Text } from '../../../UI/text';

interface NumberFieldProps {
  value: string;
  onChange: (text: string) => void;
  isValid: boolean;
  /** Describes which values are valid. Always visible, and highlighted when the input is invalid. */
  hint: string;
  example: string;
  /** On an iPhone, the keyboard `number-pad` has no decimal mark. */
  keyboardType: 'number-pad' | 'decimal-pad';
  testID: string;
  accessibilityLabel: string;
  /** Shown beside the field. */
  children?: ReactNode;
}

export function NumberField({ value, onChange, isValid, hint, example, children, ...names }: NumberFieldProps) {
  const formatMessage = useFormatMessage();
  const hintId = useId();
  const [isTouched, setTouched] = useState(false);
  const { darkGrey, darkOrange } = getTheme().colors;
  const described: object = { 'aria-describedby': hintId }; // missing in React Native's types
  return (
    <View style={styles.field}>
      <View style={styles.row}>
        <CustomTextInput
          {...names}
          {...described}
          inputType="other"
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={formatMessage({ id: 'disease.monitoring.question.example' }, { example })}
          placeholderTextColor={darkGrey}
          value={value}
          touched={isTouched}
          valid={isValid}
          onChangeText={(typed) => {
            setTouched(true);
            onChange(typed);
          }}
          onBlur={() => setTouched(true)}
          style={styles.input}
        />
        {children}
      </View>
      <Text type="small" nativeID={hintId} style={{ color: isTouched && !isValid ? darkOrange : darkGrey }}>
        {hint}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Lets the open dropdown beside the field cover the content below.
  field: { gap: 8, zIndex: 1 },
  row: { flexDirection: 'row', gap: 12, zIndex: 1 },
  input: { flex: 3, marginBottom: 0 },
});
