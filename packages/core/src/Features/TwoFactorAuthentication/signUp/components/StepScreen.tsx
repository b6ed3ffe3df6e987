import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';

import { Header, type HeaderProps } from '../../../../UI/forms';
import { KeyboardLayout, type KeyboardLayoutProps, MainLayout } from '../../../../UI/layouts';

interface StepScreenProps extends Pick<HeaderProps, 'icon' | 'step' | 'subtitle' | 'title'> {
  /** The button at the bottom. */
  buttonTitle: string;
  onPress: () => void;
  testID: string;
  accessibilityLabel: string;
  isDisabled?: boolean;
  isLoading?: boolean;
  renderExtraBottom?: KeyboardLayoutProps['renderExtraBottom'];
  children?: ReactNode;
}

/** A step that has its back arrow in the stack's header: what it asks, then the button that goes on. */
export function StepScreen({
  buttonTitle,
  onPress,
  testID,
  accessibilityLabel,
  isDisabled,
  isLoading,
  renderExtraBottom,
  children,
  ...header
}: StepScreenProps) {
  return (
    <MainLayout>
      <KeyboardLayout
        continueBtnTitle={buttonTitle}
        onContinueBtnPress={onPress}
        continueBtnTestID={testID}
        continueBtnAccessibilityLabel={accessibilityLabel}
        isContinueBtnDisabled={isDisabled}
        isLoading={isLoading}
        renderExtraBottom={renderExtraBottom}
      >
        {Boolean(header.title) && <Header {...header} style={{ marginBottom: getTheme().spacing.md }} />}
        {children}
      </KeyboardLayout>
    </MainLayout>
  );
}
