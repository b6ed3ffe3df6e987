/*
 * Arranges a step from the shared layouts and maps its button props onto those of KeyboardLayout.
 * The props not named in the signature are gathered for the header, which is rendered only if
 * there is a title; without one, an icon, step or subtitle passed along is not shown either.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';

import { Header, type HeaderProps } from '../../../../UI/forms';
import { KeyboardLayout, type KeyboardLayoutProps, MainLayout, type MainLayoutProps } from '../../../../UI/layouts';
import { useCanGoBack } from '../../hooks/useCanGoBack';

interface StepScreenProps extends Pick<HeaderProps, 'icon' | 'step' | 'subtitle' | 'title'> {
  /** The button at the bottom. */
  buttonTitle: string;
  onPress: () => void;
  testID: string;
  accessibilityLabel: string;
  isDisabled?: boolean;
  isLoading?: boolean;
  renderExtraBottom?: KeyboardLayoutProps['renderExtraBottom'];
  /** For a step whose stack has no header with a back arrow. */
  hasBackButton?: boolean;
  children?: ReactNode;
}

/** The layout of a step: a header, the content, and a button to continue. */
export function StepScreen({
  buttonTitle,
  onPress,
  testID,
  accessibilityLabel,
  isDisabled,
  isLoading,
  renderExtraBottom,
  hasBackButton = false,
  children,
  ...header
}: StepScreenProps) {
  const canGoBack = useCanGoBack();
  // Without hasBackButton the layout keeps its own defaults. With it, exactly one of the two flags
  // is true: the arrow if there is a screen to return to, otherwise the empty variant.
  const frame: MainLayoutProps = hasBackButton ? { isSafeArea: true, showBackBtn: canGoBack, showEmptyBackBtn: !canGoBack } : {};
  return (
    <MainLayout {...frame}>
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
