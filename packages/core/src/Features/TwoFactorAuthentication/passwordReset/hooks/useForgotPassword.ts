import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { isEmailValid } from '../../../../Account';
import { forgotPassword } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { formatErrorMessage } from '../../signIn/model/formatErrorMessage';
import { takeSentCode } from '../model/sentCode';
import { usePasswordResetNavigation } from './usePasswordResetNavigation';

/** Requests a code by e-mail. */
export function useForgotPassword() {
  const { params } = useRoute<RouteProp<Record<'forgot', { email?: string } | undefined>>>();
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { onEnterPin, isStillHere } = usePasswordResetNavigation();
  const { form } = useForm({ email: { value: params?.email ?? '', error: '', validate: isEmailValid } });
  const field = form.getFieldProps('email');

  const goOn = useEffectEvent(() => {
    const sent = takeSentCode(params?.email);
    if (sent) {
      onEnterPin(sent.email, sent.txId);
    }
  });
  useEffect(() => goOn(), []);

  const { mutate, data, variables, error, isPending, isSuccess, reset } = useMutation({
    mutationFn: forgotPassword,
    onError: (failure) => {
      captureError({ error: failure });
    },
  });
  const txId = data?.status === 200 && data.data.tx_id;
  return {
    form: {
      emailField: { ...field, error: field.touched && !field.valid ? formatMessage({ id: 'passwordreset.forgot.email.invalid' }) : '' },
      isValidData: form.isValid,
    },
    isLoading: isPending,
    isSuccess,
    error: formatErrorMessage(error, formatMessage),
    onSubmitForgotPassword: () => {
      if (form.isValid && !isPending) {
        mutate({ email: field.value.trim() });
      }
    },
    onNext: () => {
      if (txId && variables && isStillHere()) {
        onEnterPin(variables.email, txId);
        reset(); // otherwise a user who comes back for another code would read that it was already sent
      }
    },
  };
}
