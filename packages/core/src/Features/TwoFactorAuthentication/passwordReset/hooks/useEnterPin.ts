import { alert } from '@kelvo/platform/alerts';
import { nowMs } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { forgotPassword, verifyPasswordResetPin } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useUnsavedText } from '../../../../UI/forms';
import { isRejectedByServer } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { formatErrorMessage } from '../../signIn/model/formatErrorMessage';
import { SENT_CODE, type SentCode } from '../model/sentCode';
import { usePasswordResetNavigation } from './usePasswordResetNavigation';
import { useCountdown } from './useCountdown';

const MOST_ATTEMPTS = 5;
/** From this number of failed attempts on, the user is told how many are left. */
const WARNED_FROM = 3;
const RESEND_AFTER_SECONDS = 60;

const ignore = () => undefined;

/** The step that verifies the code from the e-mail. */
export function useEnterPin(email: string, firstTxId: string) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { onEnterRecoveryCode, onForgotPassword, isStillHere } = usePasswordResetNavigation();
  const { form } = useForm({ pin: { value: '', error: '', validate: (pin) => /^\d{6}$/.test(pin) } });
  const field = form.getFieldProps('pin');
  const { seconds, restart } = useCountdown(RESEND_AFTER_SECONDS);
  const [sent, setSent] = useState<SentCode>(() => ({ email, txId: firstTxId, sentAt: nowMs() }));
  useUnsavedText(SENT_CODE, JSON.stringify(sent), ignore);
  const [failedAttempts, setFailedAttempts] = useState(0);
  const isBlocked = failedAttempts >= MOST_ATTEMPTS;

  const verification = useMutation({
    mutationFn: verifyPasswordResetPin,
    onSuccess: () => setFailedAttempts(0),
    onError: (error) => {
      captureError({ error });
      if (isRejectedByServer(error)) {
        setFailedAttempts((count) => count + 1);
      }
    },
  });
  const resend = useMutation({
    mutationFn: forgotPassword,
    onSuccess: ({ status, data: { tx_id } }) => {
      if (status === 200) {
        restart();
        setSent({ email, txId: tx_id, sentAt: nowMs() });
      }
    },
    onError: (error) => {
      captureError({ error });
    },
  });

  const problem = () => {
    if (isBlocked) {
      return formatMessage({ id: 'passwordreset.pin.max.attempts' });
    }
    return failedAttempts >= WARNED_FROM && isRejectedByServer(verification.error)
      ? formatMessage({ id: 'passwordreset.pin.attempts.warning' }, { remaining: MOST_ATTEMPTS - failedAttempts })
      : formatErrorMessage(verification.error, formatMessage);
  };
  return {
    form: {
      pinField: { ...field, error: field.touched && !field.valid ? formatMessage({ id: 'passwordreset.pin.invalid' }) : '' },
      isValidData: form.isValid && !isBlocked,
    },
    isLoading: verification.isPending,
    error: problem(),
    failedAttempts,
    /** Set when the user has no attempts left. They must then request a new code from the start. */
    onStartAnew: isBlocked ? () => onForgotPassword(email) : undefined,
    onSubmitPin: () => {
      if (form.isValid && !isBlocked && !verification.isPending) {
        verification.mutate({ pin: field.value, tx_id: sent.txId });
      }
    },
    onNext: () => {
      if (!verification.data || !isStillHere()) {
        return;
      }
      const { rst_token: token } = verification.data.data;
      if (token) {
        onEnterRecoveryCode(token);
      } else {
        alert(formatMessage({ id: 'passwordreset.pin.error.title' }), formatMessage({ id: 'passwordreset.pin.error.message' }), [
          { text: formatMessage({ id: 'passwordreset.pin.error.restart' }), onPress: () => onForgotPassword() },
        ]);
      }
    },
    resendLoading: resend.isPending,
    resendError: formatErrorMessage(resend.error, formatMessage),
    resendCountdown: seconds,
    onResendCode: () => {
      if (seconds === 0 && !resend.isPending) {
        resend.mutate({ email });
      }
    },
  };
}
