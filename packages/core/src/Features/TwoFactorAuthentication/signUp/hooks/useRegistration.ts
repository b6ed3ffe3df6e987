/*
 * Keeps the registration form and sends it to the server as one request. The text fields live in
 * `useForm` and the two approvals in state of their own; a press of the button puts them together
 * and hands them to the mutation. A 200 response stores the register token and copies what was
 * sent, without password and diseases, into the shared user metadata before `onSuccess` runs. A
 * failed request ends in the form's error and in `captureError` instead.
 */
import { fireEvent } from '@kelvo/analytics';
import { privacyPolicyVersion, termsOfUseVersion } from '@kelvo/app-config/constants';
import { now } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { isEmailValid, isPasswordValid, typedPassword, useTwoFactorAuthContext } from '../../../../Account';
import { setRegisterToken, startRegistration } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { getErrorResponse } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';

export const IBS_DISEASE_SUBTYPE = 'IBS';

/** The state of a checkbox, with the time at which it was ticked. */
function useApproval() {
  // One state serves as both time and tick: `undefined` means not ticked. Unticking drops the
  // time, and ticking again takes a new one.
  const [acceptedTimestamp, setAcceptedTimestamp] = useState<string>();
  const onValueChange = (isAccepted: boolean) => setAcceptedTimestamp(isAccepted ? now().toISOString() : undefined);
  return { acceptedTimestamp, field: { value: Boolean(acceptedTimestamp), onValueChange } };
}

/** The registration form. The account itself is created after the e-mail address is confirmed. */
export function useRegistration({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const formatMessage = useFormatMessage();
  const { form } = useForm({
    nickname: { value: '', error: '', validate: (name) => name !== '' },
    email: { value: '', error: '', validate: isEmailValid },
    password: { value: '', error: '', validate: isPasswordValid },
  });
  const termsOfUse = useApproval();
  const privacyPolicy = useApproval();
  // A missing subtype counts as "IBS"; a stored "HB:R" gives `['HB:R']`.
  const diseases = [userMetaData?.diseaseSubType ?? IBS_DISEASE_SUBTYPE];
  // The versions are filled in even before a box is ticked, so the timestamps alone tell whether
  // the user has agreed.
  const approvals = {
    acceptedTermsOfUseTimestamp: termsOfUse.acceptedTimestamp,
    acceptedTermsOfUseVersion: termsOfUseVersion,
    acceptedPrivacyTimestamp: privacyPolicy.acceptedTimestamp,
    acceptedPrivacyVersion: privacyPolicyVersion,
  };

  const { mutate, isPending, isSuccess, isError } = useMutation({
    mutationFn: startRegistration,
    gcTime: 0, // a cached request would contain the password
    onSuccess: ({ status, data: { token } }, sent) => {
      // A response with another status still resolves the mutation, so `isSuccess` becomes true,
      // but no token is stored and `onSuccess` is not called.
      if (status !== 200) {
        return;
      }
      void setRegisterToken(token);
      // Takes the password out, so that it does not reach the shared metadata with the rest. The
      // lower-case address must come after the spread, or the typed spelling would replace it.
      const { password: _, diseases: __, ...known } = sent;
      updateUserMetaData({ ...known, registerToken: token, email: sent.email.toLowerCase() });
      onSuccess?.();
    },
    onError: (error) => {
      form.onError(getErrorResponse(error).body ?? error.message);
      captureError({ error, showToast: true });
    },
  });

  const email = form.getFieldProps('email');
  // An untouched field shows no error, although its empty value may already be invalid.
  const isWrongEmail = email.touched && !email.valid;
  const { acceptedTermsOfUseTimestamp, acceptedPrivacyTimestamp } = approvals;
  const isValidData = form.isValid && Boolean(acceptedTermsOfUseTimestamp && acceptedPrivacyTimestamp);
  return {
    diseases,
    approvals,
    form: {
      nicknameField: form.getFieldProps('nickname'),
      emailField: {
        ...email,
        error: isWrongEmail ? formatMessage({ id: 'onboarding.2FA.loginscreen.email.invalid' }) : '',
      },
      passwordField: form.getFieldProps('password'),
      termsOfUseField: termsOfUse.field,
      privacyPolicyField: privacyPolicy.field,
      isValidData,
      error: form.error,
    },
    submitForm: mutate,
    submitFormLoading: isPending,
    submitFormSuccess: isSuccess,
    submitFormError: isError,
    onRegisterBtnPress: () => {
      // Besides stopping an incomplete form, this check narrows both timestamps to `string`. That
      // is why they are passed again after `...approvals`, where their type still includes
      // `undefined`.
      if (!form.isValid || !acceptedTermsOfUseTimestamp || !acceptedPrivacyTimestamp) {
        return;
      }
      void fireEvent({ name: 'signed_up' });
      form.onError(''); // removes the errors of the previous attempt
      mutate({
        nickname: form.getField('nickname').value.trim(),
        email: email.value.trim(),
        password: typedPassword(form.getField('password').value),
        diseases,
        ...approvals,
        acceptedTermsOfUseTimestamp,
        acceptedPrivacyTimestamp,
      });
    },
  };
}
