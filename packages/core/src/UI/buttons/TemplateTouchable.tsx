import { type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native';
import { type ReactNode } from 'react';

import { Touchable } from './Touchable';

/** Called at each press. It does nothing yet; a vibration would be added here. */
export function createHapticFeedback(): void {}

export interface TemplateTouchableProps {
  children?: ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  /** Opacity of the content while pressed. */
  activeOpacity?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  'aria-busy'?: boolean;
}

export function TemplateTouchable({ onPress, children, ...rest }: TemplateTouchableProps) {
  return (
    <Touchable
      {...rest}
      onPress={(event) => {
        createHapticFeedback();
        onPress?.(event);
      }}
    >
      {children}
    </Touchable>
  );
}
