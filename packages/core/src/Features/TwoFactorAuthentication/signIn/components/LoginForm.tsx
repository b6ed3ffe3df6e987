import { getTheme } from '@kelvo/theme';
import { type RefObject } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { type SavedProfile } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, type PaperTextInputProps } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { Text } from '../../../../UI/text';
import { ErrorNote } from '../../components/ErrorNote';
import { PaperEmailInput } from '../../components/PaperEmailInput';
import { PaperPasswordInput } from '../../components/PaperPasswordInput';
import { useCanGoBack } from '../../hooks/useCanGoBack';
import { useNetwork } from '../../hooks/useNetwork';
import { useLoginFormNavigation } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { ReloginNote } from './ReloginNote';

const ids = testIds.LoginScreen;
const labels = accessibilityLabels.LoginScreen;

interface LoginFormProps {
  isLoading: boolean;
  isSuccess: boolean;
  error?: string;
  isDisabled: boolean;
  /** The last user of this device, or `null` if there is none. `undefined` while it is loading. */
  savedProfile?: SavedProfile | null;
  emailField: PaperTextInputProps;
  passwordField: PaperTextInputProps;
  emailFieldRef: RefObject<TextInput | null>;
  passwordFieldRef: RefObject<TextInput | null>;
  onSuccess?: () => void;
  onSubmit: () => void;
  onBiometric?: () => void;
  onGesundheitsIDLogin?: () => void;
}

/** The form that both sign-in screens share. */
export function LoginForm(props: LoginFormProps) {
  const { isLoading, isSuccess, error, isDisabled, onSuccess, onSubmit, onBiometric, onGesundheitsIDLogin } = props;
  const formatMessage = useFormatMessage();
  const { spacing } = getTheme();
  const { isConnected } = useNetwork();
  const canGoBack = useCanGoBack();
  const problem = isConnected === false ? formatMessage({ id: 'server.notavailable' }) : error;
  return (
    <MainLayout isSafeArea showBackBtn={canGoBack} showEmptyBackBtn={!canGoBack}>
      <StatusOverlay loading={isLoading} success={isSuccess} onSuccess={onSuccess} forceCloseOverlay={Boolean(error) && !isLoading} />
      <KeyboardLayout
        keyboardVerticalOffset={45}
        renderContinueBtn={() => (
          <>
            <TemplateButton
              title={formatMessage({ id: 'onboarding.2FA.welcomescreen.whitebutton' })}
              onPress={onSubmit}
              disabled={isDisabled}
              testID={ids.loginButton}
              accessibilityLabel={labels.loginButton}
            />
            {onBiometric && (
              <TemplateTextButton
                title={formatMessage({ id: 'login.knownuser.loginwithbiometrics.button' })}
                onPress={onBiometric}
                testID={ids.biometricButton}
              />
            )}
            {onGesundheitsIDLogin && (
              <TemplateTextButton
                title={formatMessage({ id: 'login.unknownuser.login-via-gesundheits-id.button' })}
                onPress={onGesundheitsIDLogin}
                testID={ids.gesundheitsIDButton}
              />
            )}
          </>
        )}
      >
        <Header title={formatMessage({ id: 'login.unknownuser.header' })} style={{ marginBottom: spacing.md }} />
        {problem && <ErrorNote text={problem} />}
        {props.savedProfile !== undefined && <LoginFields {...props} />}
      </KeyboardLayout>
    </MainLayout>
  );
}

function LoginFields({ savedProfile, emailField, passwordField, emailFieldRef, passwordFieldRef, isDisabled, onSubmit }: LoginFormProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { onForgotPassword } = useLoginFormNavigation(emailField.value ?? '');
  return (
    <>
      {Boolean(savedProfile?.nickname) && (
        <Text type="small" style={[styles.nickname, { color: colors.grey }]}>
          {savedProfile?.nickname}
        </Text>
      )}
      <PaperEmailInput
        {...emailField}
        forwardedRef={emailFieldRef}
        placeholder={formatMessage({ id: 'login.unknownuser.email' })}
        autoComplete="username"
        textContentType="username"
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the form is all that the user came for
        autoFocus={!savedProfile}
        returnKeyType="next"
        blurOnSubmit={false}
        returnKeyClick={() => passwordFieldRef.current?.focus()}
        testID={ids.emailTextInput}
        accessibilityLabel={labels.emailTextInput}
      />
      <PaperPasswordInput
        {...passwordField}
        passwordInvisible
        forwardedRef={passwordFieldRef}
        placeholder={formatMessage({ id: 'login.unknownuser.password.field' })}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="done"
        returnKeyClick={isDisabled ? undefined : onSubmit}
        testID={ids.passwordTextInput}
        accessibilityLabel={labels.passwordTextInput}
      />
      <TemplateTextButton
        title={formatMessage({ id: 'login.unknownuser.forgotpassword.link' })}
        onPress={onForgotPassword}
        underline={false}
        alignItems="flex-end"
        testID={ids.forgotPasswordButton}
        accessibilityLabel={labels.forgotPasswordButton}
      />
      {savedProfile && <ReloginNote />}
    </>
  );
}

const styles = StyleSheet.create({ nickname: { marginBottom: 12 } });
