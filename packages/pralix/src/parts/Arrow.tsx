import { type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { theme } from '../theme';

export const Arrow = ({ isUp, style }: { isUp: boolean; style?: StyleProp<ViewStyle> }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" style={style}>
    <Path
      d={isUp ? 'M6 15l6-6 6 6' : 'M6 9l6 6 6-6'}
      stroke={theme.colors.dusk2}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
