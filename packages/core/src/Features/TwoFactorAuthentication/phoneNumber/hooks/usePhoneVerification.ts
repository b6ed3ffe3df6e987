import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';

import { confirmPhoneNumber, submitPhoneNumber } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useToast } from '../../../../UI/toasts';
import { useCodeField } from '../../hooks/useCodeField';
import { useError } from '../../hooks/useError';
import { type VerificationError } from '../../verificationError';

type Params = Record<'step', { formattedPhoneNumber?: string } | undefined>;

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: VerificationError) => void;
}

/** Verifies the code from the text message. The route params contain the number that it was sent to. */
export function usePhoneVerification({ onSuccess, onError }: Callbacks = {}) {
  const { formattedPhoneNumber = '' } = useRoute<RouteProp<Params, 'step'>>().params ?? {};
  const { captureError } = useError();
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { otpField, isValidData, refuse } = useCodeField();

  const confirmation = useMutation({
    mutationFn: confirmPhoneNumber,
    onSuccess: () => {
      toast.success({
        title: formatMessage({ id: 'onboarding.2FA.phoneverification.success.toast.title' }),
        message: formatMessage({ id: 'onboarding.2FA.phoneverification.success.toast.text' }),
      });
      onSuccess?.();
    },
    onError: (error, sent) => {
      const problem = refuse(error, sent.code);
      captureError({ error });
      onError?.(problem);
    },
  });
  const resend = useMutation({ mutationFn: submitPhoneNumber });

  const problem = otpField.error?.type;
  return {
    formattedPhoneNumber,
    otpField,
    isValidData,
    verifyPhone: confirmation.mutate,
    verifyPhoneLoading: confirmation.isPending,
    verifyPhoneSuccess: confirmation.isSuccess,
    verifyPhoneError: confirmation.error,
    isContinueBtnDisabled: !isValidData || (problem !== undefined && problem !== 'generalError') || confirmation.isSuccess,
    onVerifyBtnPress: () => {
      if (isValidData) {
        confirmation.mutate({ code: otpField.value });
      } else {
        captureError({ error: new Error('Not valid confirm code for phone number') });
      }
    },
    resendVerificationCode: () => {
      if (formattedPhoneNumber) {
        resend.mutate({ phoneNumber: formattedPhoneNumber });
      }
    },
    resendVerificationCodeLoading: resend.isPending,
    resendVerificationCodeError: resend.error,
  };
}
