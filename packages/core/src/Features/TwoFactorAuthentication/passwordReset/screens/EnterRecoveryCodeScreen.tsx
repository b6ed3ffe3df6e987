import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { type TextInput } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { InfoBlock, InputTypes, PaperTextInput } from '../../../../UI/forms';
import { Text } from '../../../../UI/text';
import { PaperPasswordInput } from '../../components/PaperPasswordInput';
import { accessibilityLabels, testIds } from '../../testIds';
import { PasswordStrengthMeter } from '../components/PasswordStrengthMeter';
import { ResetForm } from '../components/ResetForm';
import { useEnterRecoveryCode } from '../hooks/useEnterRecoveryCode';

const ids = testIds.EnterRecoveryCodeScreen;
const labels = accessibilityLabels.EnterRecoveryCodeScreen;

/** The third step to a new password: the recovery code, and the password itself. */
export function EnterRecoveryCodeScreen() {
  const formatMessage = useFormatMessage();
  const { colors, fonts, spacing } = getTheme();
  const { params } = useRoute<RouteProp<Record<'reset', { rstToken: string }>>>();
  const { form, passwordStrength, onSubmitRecoveryCode, onNext, ...request } = useEnterRecoveryCode(params.rstToken);
  const passwordFieldRef = useRef<TextInput>(null);
  return (
    <ResetForm
      {...request}
      title={formatMessage({ id: 'passwordreset.recovery.header.title' })}
      description={formatMessage({ id: 'passwordreset.recovery.header.subtitle' })}
      onNext={onNext}
      successDelay={1500}
      button={{
        title: formatMessage({ id: 'passwordreset.recovery.submit.button' }),
        onPress: onSubmitRecoveryCode,
        isDisabled: !form.isValidData,
        testID: ids.submitButton,
        accessibilityLabel: labels.submitButton,
      }}
    >
      <PaperTextInput
        {...form.recoveryCodeField}
        placeholder={formatMessage({ id: 'passwordreset.recovery.code.placeholder' })}
        inputType={InputTypes.other}
        autoComplete="off"
        autoCapitalize="none"
        autoCorrect={false}
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the form is all that the user came for
        autoFocus
        maxLength={50}
        returnKeyType="next"
        blurOnSubmit={false}
        returnKeyClick={() => passwordFieldRef.current?.focus()}
        testID={ids.recoveryCodeTextInput}
        accessibilityLabel={labels.recoveryCodeTextInput}
      />
      <Text style={{ fontFamily: fonts.semibold, marginBottom: spacing.sm }}>
        {formatMessage({ id: 'passwordreset.recovery.password.section.title' })}
      </Text>
      <PaperPasswordInput
        {...form.passwordField}
        forwardedRef={passwordFieldRef}
        placeholder={formatMessage({ id: 'passwordreset.recovery.password.placeholder' })}
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyClick={onSubmitRecoveryCode}
        testID={ids.passwordTextInput}
        accessibilityLabel={labels.passwordTextInput}
      />
      <PasswordStrengthMeter passwordStrength={passwordStrength} style={{ marginBottom: spacing.md }} />
      <InfoBlock
        title={formatMessage({ id: 'passwordreset.recovery.security.info' })}
        color={colors.blue}
        style={{ marginBottom: spacing.sm }}
      />
      <InfoBlock title={formatMessage({ id: 'passwordreset.recovery.help.text' })} showIcon={false} />
    </ResetForm>
  );
}
