import { openLink } from '@kelvo/platform/links';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { submitPhoneNumber } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { type PhoneInputHandle } from '../../../../UI/phone';
import { FAQ_LINK } from '../../constants';
import { answerOf, messageOf } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { formatPhoneNumber, nationalNumber } from '../formatPhoneNumber';

/** Takes a mobile number. The server then sends a code to it. */
export function usePhoneEntry({ onSuccess }: { onSuccess?: (formattedPhoneNumber: string) => void } = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const [phoneNumber, onPhoneNumberChange] = useState('');
  /** Knows the country. Another handle comes when the user picks another one. */
  const [input, phoneInputRef] = useState<PhoneInputHandle | null>(null);
  const callingCode = input?.getCallingCode() ?? '';
  const national = nationalNumber(callingCode, phoneNumber);
  const isValidPhoneNumber = input?.isValidNumber(national) ?? false;

  const { mutate, variables, data, error, isPending } = useMutation({
    mutationFn: submitPhoneNumber,
    onSuccess: (_, sent) => onSuccess?.(sent.phoneNumber),
    onError: (failure) => captureError({ error: failure }),
  });

  return {
    phoneInputRef,
    phoneNumber,
    onPhoneNumberChange,
    formattedPhoneNumber: variables?.phoneNumber ?? '',
    isValidPhoneNumber,
    sendPhoneNumber: mutate,
    sendPhoneNumberLoading: isPending,
    /** After a 403, too: there is a code on its way already. */
    sendPhoneNumberSuccess: data?.status === 200 || answerOf(error).status === 403,
    sendPhoneNumberError: error
      ? [messageOf(error, 'phoneNumber')].flat()[0] || formatMessage({ id: 'onboarding.2FA.phoneentry.error.server' })
      : '',
    onSubmitBtnPress: () => {
      if (!isValidPhoneNumber || isPending) {
        return;
      }
      if (!callingCode) {
        captureError({ error: new Error('Calling code or phone number is missing') });
        return;
      }
      mutate({ phoneNumber: formatPhoneNumber(callingCode, national) });
    },
    onMoreBtnPress: () => void openLink(FAQ_LINK),
  };
}
