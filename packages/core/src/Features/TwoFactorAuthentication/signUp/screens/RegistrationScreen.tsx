/*
 * Collects nickname, email, password and the two consents, and creates the account. The form's
 * state and validation live in useRegistration, whose field objects are spread into the inputs,
 * while useRegistrationNavigation supplies what happens afterwards and opens the legal texts. A
 * successful submit calls the navigation's onNext, which saves the email verification checkpoint
 * if the flow has one and then opens that step. The continue button stays disabled until the form
 * reports valid data.
 */
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { type TextInput } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { Header, InputTypes, PaperTextInput } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { ErrorNote } from '../../components/ErrorNote';
import { PaperEmailInput } from '../../components/PaperEmailInput';
import { PaperPasswordInput } from '../../components/PaperPasswordInput';
import { useRegistrationNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { PasswordRequirements } from '../components/PasswordRequirements';
import { useRegistration } from '../hooks/useRegistration';

/**
 * Both objects are read once when the module loads. They hold the same keys, one for the
 * end-to-end tests and one for screen readers, so a new control needs an entry in each.
 */
const ids = testIds.RegistrationScreen;
const labels = accessibilityLabels.RegistrationScreen;

export function RegistrationScreen() {
  const formatMessage = useFormatMessage();
  const { spacing } = getTheme();
  const step = useRegistrationNavigation();
  // There are two loading flags because continuing has two phases: submitFormLoading covers the
  // registration itself, and step.isLoading the saving of the checkpoint after it. The button
  // combines them so that it doesn't become pressable again between the request and the next
  // screen.
  const { form, onRegisterBtnPress, submitFormLoading } = useRegistration({ onSuccess: step.onNext });
  // The refs chain the keyboard's return key: nickname moves to email, and email to password. Both
  // of these fields set blurOnSubmit to false, which keeps the keyboard open while the focus
  // moves. The password field ends the chain, with "done" as its return key.
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  // The requirements list gets the password's current value and its touched flag, so it follows
  // the typing. linkEvents is an array of handlers for the links in the translated text; each
  // consent has just one.
  return (
    <MainLayout isSafeArea showBackBtn>
      <KeyboardLayout
        continueBtnTitle={formatMessage({ id: 'onboarding.2FA.registrationscreen.greenbutton' })}
        onContinueBtnPress={onRegisterBtnPress}
        continueBtnTestID={ids.registerButton}
        continueBtnAccessibilityLabel={labels.registerButton}
        isContinueBtnDisabled={!form.isValidData}
        isLoading={submitFormLoading || step.isLoading}
      >
        <Header
          step={useStepCount('Registration')}
          subtitle={formatMessage({ id: 'onboarding.2FA.registrationscreen.header.text' })}
          title={formatMessage({ id: 'onboarding.2FA.registrationscreen.title' })}
          style={{ marginBottom: spacing.md }}
        />
        {Boolean(form.error) && <ErrorNote text={formatMessage({ id: 'onboarding.2FA.registrationscreen.servernotavailable' })} />}
        <PaperTextInput
          {...form.nicknameField}
          placeholder={formatMessage({ id: 'onboarding.2FA.registrationscreen.nickname' })}
          inputType={InputTypes.other}
          autoComplete="name"
          textContentType="name"
          autoCorrect={false}
          // eslint-disable-next-line jsx-a11y/no-autofocus -- the form is all that the user came for
          autoFocus
          maxLength={200}
          returnKeyType="next"
          blurOnSubmit={false}
          returnKeyClick={() => email.current?.focus()}
          testID={ids.nicknameTextInput}
          accessibilityLabel={labels.nicknameTextInput}
        />
        <PaperEmailInput
          {...form.emailField}
          forwardedRef={email}
          placeholder={formatMessage({ id: 'onboarding.2FA.registrationscreen.enteremail' })}
          returnKeyType="next"
          blurOnSubmit={false}
          returnKeyClick={() => password.current?.focus()}
          testID={ids.emailTextInput}
          accessibilityLabel={labels.emailTextInput}
        />
        <PaperPasswordInput
          {...form.passwordField}
          forwardedRef={password}
          placeholder={formatMessage({ id: 'onboarding.2FA.registrationscreen.enterpassword' })}
          autoComplete="new-password"
          textContentType="newPassword"
          returnKeyType="done"
          testID={ids.passwordTextInput}
          accessibilityLabel={labels.passwordTextInput}
        />
        <PasswordRequirements password={form.passwordField.value} isTouched={form.passwordField.touched} />
        <CheckRow
          {...form.termsOfUseField}
          text={formatMessage({ id: 'onboarding.2FA.registrationscreen.accepttermsofuse' })}
          linkEvents={[step.onTermsPressed]}
          testID={ids.termsOfUseCheckBox}
          accessibilityLabel={labels.termsOfUseCheckBox}
        />
        <CheckRow
          {...form.privacyPolicyField}
          text={formatMessage({ id: 'onboarding.2FA.registrationscreen.acceptprivacypolicy' })}
          linkEvents={[step.onPrivacyPressed]}
          testID={ids.privacyPolicyCheckBox}
          accessibilityLabel={labels.privacyPolicyCheckBox}
        />
      </KeyboardLayout>
    </MainLayout>
  );
}
