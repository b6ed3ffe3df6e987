/*
 * Puts a one-line title and up to two text buttons into the navigation header, passing `undefined`
 * in place of a button that is left out.
 */
import { NavigationHeader } from '../../UI/layouts';

interface FoodInsightsSettingsHeaderProps {
  title: string;
  leftText?: string;
  onLeftPress?: () => void;
  rightText?: string;
  onRightPress?: () => void;
}

/**
 * Shared by both buttons and created once, so the style object stays the same between renders.
 */
const white = { color: '#FFFFFF', fontSize: 16 };

/** A button is shown only if both its text and its handler are given. */
export const FoodInsightsSettingsHeader = ({ title, leftText, onLeftPress, rightText, onRightPress }: FoodInsightsSettingsHeaderProps) => (
  <NavigationHeader
    shouldUpdate
    title={title}
    numberOfLines={1}
    leftButton={leftText && onLeftPress ? { text: leftText, textStyle: white, onLeftButtonPress: onLeftPress } : undefined}
    rightButton={rightText && onRightPress ? { text: rightText, textStyle: white, onRightButtonPress: onRightPress } : undefined}
  />
);
