import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';

import { Header } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { StatusOverlay, type StatusOverlayProps } from '../../../../UI/overlays';
import { useFormatMessage } from '../../../../Language';
import { ErrorNote } from '../../components/ErrorNote';
import { useNetwork } from '../../hooks/useNetwork';

interface ResetFormProps extends Pick<StatusOverlayProps, 'successDelay'> {
  title: string;
  description: string;
  isLoading: boolean;
  /** Shows a success message for a moment. */
  isSuccess?: boolean;
  /** Called after each request, as soon as the status overlay is gone. Opens the next screen if the request has succeeded. */
  onNext: () => void;
  error?: string;
  canLeave?: boolean;
  button: { title: string; onPress: () => void; isDisabled: boolean; testID: string; accessibilityLabel: string };
  children: ReactNode;
}

/** The layout shared by the steps of the password reset. */
export function ResetForm({ title, description, isLoading, isSuccess = false, error, canLeave = true, button, ...props }: ResetFormProps) {
  const formatMessage = useFormatMessage();
  const { isConnected } = useNetwork();
  const problem = isConnected === false ? formatMessage({ id: 'server.notavailable' }) : error;
  return (
    <MainLayout isSafeArea showBackBtn={canLeave} showEmptyBackBtn={!canLeave}>
      <StatusOverlay loading={isLoading} success={isSuccess} successDelay={props.successDelay} onHidden={props.onNext} />
      <KeyboardLayout
        keyboardVerticalOffset={45}
        continueBtnTitle={button.title}
        onContinueBtnPress={button.onPress}
        continueBtnTestID={button.testID}
        continueBtnAccessibilityLabel={button.accessibilityLabel}
        isContinueBtnDisabled={button.isDisabled}
      >
        <Header title={title} description={description} style={{ marginBottom: getTheme().spacing.md }} />
        {problem && !isSuccess && <ErrorNote text={problem} />}
        {props.children}
      </KeyboardLayout>
    </MainLayout>
  );
}
