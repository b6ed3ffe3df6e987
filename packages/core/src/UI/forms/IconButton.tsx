import { getTheme } from '@kelvo/theme';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons';

export interface IconButtonProps {
  /** "empty" keeps the place of a back button that isn't there. */
  type?: 'back' | 'empty' | (string & {});
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function IconButton({ type, onPress, testID, accessibilityLabel, style }: IconButtonProps) {
  const { colors, iconDimensions } = getTheme();
  const size = { width: iconDimensions.md, height: iconDimensions.md };
  return (
    <View style={style}>
      {type === 'back' && (
        <Touchable hitSlop={10} onPress={onPress} testID={testID} accessibilityLabel={accessibilityLabel} style={size}>
          <Icon name="back" size={iconDimensions.md} color={colors.black} />
        </Touchable>
      )}
      {type === 'empty' && <View style={size} />}
    </View>
  );
}
