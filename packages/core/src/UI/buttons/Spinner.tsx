import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';

/** Silent for screen readers: the button that it turns in says that it is busy. */
export function Spinner({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={style}>
      <ActivityIndicator size="small" color={color} />
    </View>
  );
}
