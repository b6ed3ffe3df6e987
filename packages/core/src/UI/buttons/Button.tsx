/*
 * Centres its children in a touchable and, while loading, replaces them with a spinner, refuses
 * presses and reports itself as busy. The caller's style comes after the centring, so it can
 * override it.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { Spinner } from '../loading';
import { Touchable, type TouchableProps } from './Touchable';

export interface ButtonProps extends TouchableProps {
  loading?: boolean;
}

export function Button({ children, loading = false, disabled = false, style, ...rest }: ButtonProps) {
  return (
    <Touchable {...rest} disabled={disabled || loading} aria-busy={loading} style={[styles.content, style]}>
      {loading ? <Spinner color={getTheme().colors.black} /> : children}
    </Touchable>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center', justifyContent: 'center' } });
