import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Text } from './Text';
import { theme } from './theme';

export interface IconButtonProps {
  text: string;
  leftIcon?: ImageSourcePropType;
  rightIcon?: ImageSourcePropType;
  leftIconStyle?: StyleProp<ImageStyle>;
  rightIconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  touchableStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export const IconButton = ({ text, textStyle, touchableStyle, style, onPress, ...icons }: IconButtonProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.6} onPress={onPress} style={touchableStyle}>
    <View style={[styles.row, style]}>
      {icons.leftIcon ? <Image source={icons.leftIcon} style={[styles.icon, icons.leftIconStyle]} /> : <View style={styles.icon} />}
      <Text style={[styles.text, textStyle]}>{text}</Text>
      {icons.rightIcon ? <Image source={icons.rightIcon} style={[styles.icon, icons.rightIconStyle]} /> : <View style={styles.icon} />}
    </View>
  </TouchableOpacity>
);

const { primary } = theme.colors;

const styles = StyleSheet.create({
  row: {
    height: 60,
    marginHorizontal: 20,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 2,
    borderRadius: 6,
    borderColor: primary,
  },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, textAlign: 'center', fontSize: 16, lineHeight: 28, letterSpacing: -0.28, color: primary },
});
