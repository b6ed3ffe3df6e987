import { getTheme } from '@kelvo/theme';
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** The phone's bar goes on with the coloured top of the screen, for as long as the screen is looked at. */
export const PrimaryStatusBar = () =>
  useIsFocused() ? <StatusBar barStyle="light-content" translucent={false} backgroundColor={getTheme().colors.primary} /> : null;
