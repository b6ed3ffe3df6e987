import { getTheme } from '@kelvo/theme';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { InfoBlock } from './InfoBlock';

export type FieldError = string | readonly string[];

export const linesOf = (error?: FieldError | null): string[] => (typeof error === 'string' ? [error] : [...(error ?? [])]).filter(Boolean);

/** Props for the text field: screen readers read its errors whenever it gets the focus. React Native's types lack these props. */
export const getErrorProps = (error: FieldError | null | undefined, id: string): object =>
  linesOf(error).length > 0 ? { 'aria-invalid': true, 'aria-describedby': id } : {};

interface FieldErrorsProps {
  error?: FieldError | null;
  id: string;
  style?: StyleProp<ViewStyle>;
}

/** The errors of a field, one per line. Rendered even without errors: screen readers only announce changes of an existing element. */
export function FieldErrors({ error, id, style }: FieldErrorsProps) {
  const lines = linesOf(error);
  const color = getTheme().colors.darkOrange;
  return (
    <View nativeID={id} aria-live="polite" style={lines.length > 0 && [{ marginBottom: 5, gap: 5 }, style]}>
      {lines.map((line) => (
        <InfoBlock key={line} title={line} color={color} showIcon={false} />
      ))}
    </View>
  );
}
