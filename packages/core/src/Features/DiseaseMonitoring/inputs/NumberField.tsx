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
  /** What may be written: a help at first, and the reason when the field turns red. */
  hint: string;
  example: string;
  /** An iPhone's keyboard for whole numbers has no decimal mark. */
  keyboardType: 'number-pad' | 'decimal-pad';
  testID: string;
  accessibilityLabel: string;
  /** Beside the field. */
  children?: ReactNode;
}

export function NumberField({ value, onChange, isValid, hint, example, children, ...names }: NumberFieldProps) {
  const formatMessage = useFormatMessage();
  const hintId = useId();
  const [isTouched, setTouched] = useState(false);
  const { darkGrey, darkOrange } = getTheme().colors;
  const described: object = { 'aria-describedby': hintId }; // React Native's types lack it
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
  // The menu beside it lies over what follows.
  field: { gap: 8, zIndex: 1 },
  row: { flexDirection: 'row', gap: 12, zIndex: 1 },
  input: { flex: 3, marginBottom: 0 },
});
