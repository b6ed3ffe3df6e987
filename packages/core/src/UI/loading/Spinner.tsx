// oxlint-disable-next-line eslint/no-restricted-imports -- hidden, it needs no name
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';

/** A spinner without an accessible name: for buttons, which report themselves as busy, and for the start, before the language is known. */
export function Spinner({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={style}>
      <ActivityIndicator size="small" color={color} />
    </View>
  );
}
