import { onBackPress } from '@kelvo/platform/backButton';
import { useEffect } from 'react';

import { SafeAreaViewWithInsets, type SafeAreaViewWithInsetsProps } from '../../../UI/layouts';
import { TopBar } from '../../../UI/headers';

interface HeaderProps extends Omit<SafeAreaViewWithInsetsProps, 'children'> {
  onBackButtonPress?: () => void;
  onRightButtonPress?: () => void;
  /** Hides both buttons and blocks the phone's back button, also on the screens that open on top of this one. */
  disabled?: boolean;
}

export function Header({ onBackButtonPress, onRightButtonPress, disabled = false, ...area }: HeaderProps) {
  useEffect(() => (disabled ? onBackPress(() => true) : undefined), [disabled]);
  return (
    <SafeAreaViewWithInsets edges={['top', 'left', 'right']} {...area}>
      <TopBar
        backID="disease_monitoring_back"
        closeID="disease_monitoring_close"
        onBack={disabled ? undefined : onBackButtonPress}
        onClose={disabled ? undefined : onRightButtonPress}
      />
    </SafeAreaViewWithInsets>
  );
}
