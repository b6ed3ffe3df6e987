import { getTheme } from '@kelvo/theme';
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

/** Gives the phone's status bar the colour of the screen's header, while the screen is focused. */
export const PrimaryStatusBar = () =>
  useIsFocused() ? <StatusBar barStyle="light-content" translucent={false} backgroundColor={getTheme().colors.primary} /> : null;
