/*
 * Holds the chosen marketing channel and submits it with a React Query mutation. The submit
 * handler either sends the choice or, with nothing chosen, goes straight to the caller's
 * onSuccess, so both paths end in the same callback.
 */
import { useMutation } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { submitMarketingChannel } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { type DropdownOption } from '../../../../UI/forms';
import { MARKETING_CHANNELS } from '../../constants';
import { useError } from '../../hooks/useError';

/** The optional question how the user heard of us. */
export function useReferral({ onSuccess }: { onSuccess?: () => void } = {}) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { updateUserMetaData } = useTwoFactorAuthContext();
  // The empty string means that nothing is chosen, and the submit handler relies on it being
  // falsy.
  const [marketingChannel, onMarketingChannelChange] = useState('');
  // Each channel value is also the last part of its message id, so a new entry in
  // MARKETING_CHANNELS needs a matching translation.
  const marketingDropdownOptions = useMemo(
    (): DropdownOption[] =>
      MARKETING_CHANNELS.map((value) => ({ value, text: formatMessage({ id: `onboarding.2FA.DIGA.referralcheck.dropdown.${value}` }) })),
    [formatMessage],
  );
  const { mutate, isPending, isSuccess, isError } = useMutation({
    mutationFn: submitMarketingChannel,
    onSuccess: ({ status }, sent) => {
      // A resolved request is not enough to move on: the local user data and the step change both
      // wait for status 200.
      if (status === 200) {
        updateUserMetaData({ channels: [sent.marketingChannel] });
        onSuccess?.();
      }
    },
    onError: (error) => captureError({ error }),
  });
  return {
    marketingChannel,
    onMarketingChannelChange,
    marketingDropdownOptions,
    sendMarketingChannel: mutate,
    sendMarketingChannelLoading: isPending,
    sendMarketingChannelSuccess: isSuccess,
    sendMarketingChannelError: isError,
    onSubmitBtnPress: () => {
      if (marketingChannel) {
        mutate({ marketingChannel });
      } else {
        // The question is optional, so skipping it makes no request and leaves the user data as it
        // was.
        onSuccess?.();
      }
    },
  };
}
