import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { getUserMetadata, isPasswordValid, typedPassword, type WithAccountInfo } from '../../Account';
import { getErrorResponse, isRejectedByServer, getServerMessage, useForm } from '../../Features/TwoFactorAuthentication/components';
import { type MessageId, useFormatMessage } from '../../Language';
import { Header, InfoBlock, OTPInput } from '../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../UI/layouts';
import { accessibilityLabels, testConstants } from '../../UI/testIds';
import { useToast } from '../../UI/toasts';
import { type FieldErrors, PasswordFields } from './PasswordFields';
import { usePasswordChange } from './usePasswordChange';

const ids = testConstants.updatePasswordScreen;
const labels = accessibilityLabels.updatePasswordScreen;
const PIN_LENGTH = 6;

/** Changes the password, or sets the first one. There are two steps: the passwords, then the PIN from the e-mail. */
export function UpdatePasswordScreen() {
  const formatMessage = useFormatMessage();
  const text = (id: MessageId) => formatMessage({ id });
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const toast = useToast();
  const hasPassword = useSelector(({ accountInfo }: WithAccountInfo) => accountInfo.hasPassword ?? false);
  const { form } = useForm({
    oldPassword: { value: '', error: '', validate: (value) => !hasPassword || value !== '' },
    newPassword: { value: '', error: '', validate: isPasswordValid },
  });
  const [fieldErrors, setFieldErrors] = useState<FieldErrors>({});
  const [{ pin, attempt }, setPin] = useState({ pin: '', attempt: 0 });

  const { step, startPasswordChange, verifyPin, isLoading } = usePasswordChange({
    onSuccess: () => {
      toast.success({
        title: text(hasPassword ? 'password.update.success.title' : 'password.create.success.title'),
        message: text(hasPassword ? 'password.update.success.message' : 'password.create.success.message'),
      });
      Keyboard.dismiss();
      dispatch(getUserMetadata()); // updates `hasPassword`, so that the form asks for the old password next time
      if (navigation.isFocused()) {
        navigation.goBack();
      }
    },
    onError: (error, failedStep) => {
      if (failedStep === 'pin' && !isRejectedByServer(error)) {
        // The PIN stays in its field: sending it again tells the user whether the password has been changed.
        toast.error({ title: text('password.update.unanswered.title'), message: text('password.update.unanswered.message') });
        return;
      }
      if (failedStep === 'form') {
        const { body } = getErrorResponse(error);
        const errors: FieldErrors = typeof body === 'object' && body ? body : {};
        setFieldErrors(errors);
        if (errors.current_password || errors.old_password || errors.new_password) {
          return; // shown beside the fields
        }
      } else {
        setPin({ pin: '', attempt: attempt + 1 });
      }
      toast.error({
        title: text(hasPassword ? 'password.update.update.password.error' : 'password.update.create.password.error'),
        message: getServerMessage(error, 'error').toString() || text('password.update.something.went.wrong'),
      });
    },
  });
  const isPinStep = step === 'pin';
  const submit = () => {
    setFieldErrors({});
    if (isPinStep) {
      verifyPin({ pin });
    } else {
      startPasswordChange({
        currentPassword: typedPassword(form.getField('oldPassword').value),
        newPassword: typedPassword(form.getField('newPassword').value),
      });
    }
  };

  return (
    <MainLayout>
      <KeyboardLayout
        continueBtnTitle={text(
          isPinStep ? 'password.update.verify.pin' : hasPassword ? 'password.update.update.password' : 'password.update.create.password',
        )}
        onContinueBtnPress={submit}
        continueBtnTestID={ids.updatePasswordButtonID}
        continueBtnAccessibilityLabel={labels.updatePasswordButton}
        isContinueBtnDisabled={isPinStep ? pin.length !== PIN_LENGTH : !form.isValid}
        isLoading={isLoading}
      >
        <Header
          title={text(
            isPinStep
              ? 'password.update.verify.pin.title'
              : hasPassword
                ? 'password.update.reset.password'
                : 'password.update.set.password',
          )}
          description={text(isPinStep ? 'password.update.verify.pin.subtitle' : 'password.update.subtitle')}
          style={{ marginBottom: 24 }}
        />
        {isPinStep ? (
          <>
            <InfoBlock title={text('password.update.pin.instructions')} style={{ marginBottom: 16 }} />
            <OTPInput
              key={attempt}
              onChange={(typed) => setPin({ pin: typed, attempt })}
              testID="updatePasswordScreen_pinInput"
              accessibilityLabel="Password change PIN input"
            />
          </>
        ) : (
          <PasswordFields form={form} fieldErrors={fieldErrors} hasPassword={hasPassword} />
        )}
      </KeyboardLayout>
    </MainLayout>
  );
}
