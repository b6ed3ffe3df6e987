import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { Icon } from '../icons';

/** Only the arrow. The control around it handles the press. */
export function BackButton({ iconColor = getTheme().colors.blueBerry }: { iconColor?: string }) {
  return (
    <View style={{ margin: 15 }}>
      <Icon name="back" color={iconColor} />
    </View>
  );
}
