// oxlint-disable-next-line eslint/no-restricted-imports -- hidden, it needs no name
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';

/** Silent for screen readers: what it turns in says that it is busy, or there is no language yet to say it in. */
export function Spinner({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={style}>
      <ActivityIndicator size="small" color={color} />
    </View>
  );
}
