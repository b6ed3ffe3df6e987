import { helpURL } from '@kelvo/app-config/constants';
import { openLink } from '@kelvo/platform/links';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { submitPhoneNumber } from '../../../../Api';
import { useIntl } from '../../../../Language';
import { type PhoneInputHandle } from '../../../../UI/phone';
import { FAQ_LINK } from '../../constants';
import { getErrorResponse, getServerMessage } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { formatPhoneNumber, nationalNumber } from '../formatPhoneNumber';

/** The user enters their mobile number, and the server sends a code to it. */
export function usePhoneEntry({ onSuccess }: { onSuccess?: (formattedPhoneNumber: string) => void } = {}) {
  const { formatMessage, locale } = useIntl();
  const { captureError } = useError();
  const [phoneNumber, onPhoneNumberChange] = useState('');
  /** The handle of the phone input, which knows the country. When the user selects another country, this is a new handle. */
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
    /** Also true after status 403, which means that a code has already been sent. */
    sendPhoneNumberSuccess: data?.status === 200 || getErrorResponse(error).status === 403,
    sendPhoneNumberError: error
      ? [getServerMessage(error, 'phoneNumber')].flat()[0] || formatMessage({ id: 'onboarding.2FA.phoneentry.error.server' })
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
    onMoreBtnPress: () => void openLink(helpURL(FAQ_LINK, locale)),
  };
}
