import { PaperPasswordInput, PasswordRequirements, type useForm } from '../../Features/TwoFactorAuthentication/components';
import { useFormatMessage } from '../../Language';
import { accessibilityLabels, testConstants } from '../../UI/testIds';

const ids = testConstants.updatePasswordScreen;
const labels = accessibilityLabels.updatePasswordScreen;

/** The server's errors for the fields, under the server's field names. */
export type FieldErrors = Partial<Record<'current_password' | 'old_password' | 'new_password', string | readonly string[]>>;

const firstOf = (...errors: FieldErrors[keyof FieldErrors][]) => errors.flat().find(Boolean) ?? '';

interface Props {
  form: ReturnType<typeof useForm<'oldPassword' | 'newPassword'>>['form'];
  fieldErrors: FieldErrors;
  hasPassword: boolean;
}

/** The fields for the passwords, and the requirements for the new one. */
export function PasswordFields({ form, fieldErrors, hasPassword }: Props) {
  const formatMessage = useFormatMessage();
  const oldPassword = form.getFieldProps('oldPassword');
  const newPassword = form.getFieldProps('newPassword');
  const oldRefusal = firstOf(fieldErrors.current_password, fieldErrors.old_password);
  const newRefusal = firstOf(fieldErrors.new_password);
  const isMissing = !oldPassword.valid && oldPassword.touched;
  const isWeak = !newPassword.valid && newPassword.touched;
  return (
    <>
      {hasPassword && (
        <PaperPasswordInput
          {...oldPassword}
          valid={oldPassword.valid && !oldRefusal}
          error={isMissing ? formatMessage({ id: 'password.update.old.password.required' }) : oldRefusal}
          placeholder={formatMessage({ id: 'password.update.old.password.placeholder' })}
          passwordInvisible
          autoComplete="current-password"
          textContentType="password"
          testID={ids.oldPasswordInputID}
          accessibilityLabel={labels.oldPasswordInput}
        />
      )}
      <PaperPasswordInput
        {...newPassword}
        valid={newPassword.valid && !newRefusal}
        error={isWeak ? formatMessage({ id: 'onboarding.register.password.error.message' }) : newRefusal}
        placeholder={formatMessage({ id: 'password.update.new.password.placeholder' })}
        passwordInvisible
        autoComplete="new-password"
        textContentType="newPassword"
        testID={ids.newPasswordInputID}
        accessibilityLabel={labels.newPasswordInput}
      />
      <PasswordRequirements password={newPassword.value} isTouched={newPassword.touched} />
    </>
  );
}
