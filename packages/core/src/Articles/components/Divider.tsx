import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

export const Divider = ({ height = 1 }: { height?: number }) => (
  <View aria-hidden style={{ width: '100%', height, backgroundColor: getTheme().colors.dusk }} />
);
