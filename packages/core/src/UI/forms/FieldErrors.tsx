import { getTheme } from '@kelvo/theme';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { InfoBlock } from './InfoBlock';

export type FieldError = string | readonly string[];

export const linesOf = (error?: FieldError | null): string[] => (typeof error === 'string' ? [error] : [...(error ?? [])]).filter(Boolean);

/** For the field itself: who comes back to it hears what is wrong with it. React Native's types lack these. */
export const faultOf = (error: FieldError | null | undefined, id: string): object =>
  linesOf(error).length > 0 ? { 'aria-invalid': true, 'aria-describedby': id } : {};

interface FieldErrorsProps {
  error?: FieldError | null;
  id: string;
  style?: StyleProp<ViewStyle>;
}

/** What is wrong with a field, one line for each fault. Screen readers tell of it only if its place was there before. */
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
