import { useEffect, useEffectEvent, useState } from 'react';

import { isEmailValid, type SavedProfile, typedPassword } from '../../../../Account';
import { type MessageId, useFormatMessage } from '../../../../Language';
import { useForm } from '../../hooks/useForm';

export interface Credentials {
  email: string;
  password: string;
}

interface LoginFormOptions {
  /** Loads the last user of this device. */
  readProfile: () => Promise<SavedProfile | null | undefined>;
  /** What the user has typed already. */
  typed?: Partial<Credentials>;
}

/** The e-mail and password fields of a sign-in. The e-mail address of the last user is filled in. */
export function useLoginForm({ readProfile, typed }: LoginFormOptions) {
  const formatMessage = useFormatMessage();
  /** `undefined` while it is loading. The form waits for it, because the fields must not change while the user is typing. */
  const [savedProfile, setSavedProfile] = useState<SavedProfile | null>();
  const { form } = useForm({
    email: { value: typed?.email ?? '', error: '', validate: isEmailValid },
    password: { value: typed?.password ?? '', error: '', validate: (password) => password.length >= 8 },
  });

  const prefill = useEffectEvent((profile?: SavedProfile | null) => {
    if (profile?.email && !typed?.email) {
      form.setValue('email', profile.email);
    }
    const isSomebodyElse = typed?.email && typed.email !== profile?.email;
    setSavedProfile(isSomebodyElse ? null : (profile ?? null));
  });
  useEffect(() => {
    void readProfile().then((profile) => {
      prefill(profile);
    });
  }, [readProfile]);

  const fieldOf = (name: 'email' | 'password', invalid: MessageId) => {
    const field = form.getFieldProps(name);
    return { ...field, error: field.touched && !field.valid ? formatMessage({ id: invalid }) : '' };
  };
  return {
    savedProfile,
    form: {
      emailField: fieldOf('email', 'onboarding.2FA.loginscreen.email.invalid'),
      passwordField: fieldOf('password', 'onboarding.2FA.loginscreen.password.invalid'),
      isValidData: form.isValid,
    },
    getCredentials: (): Credentials => ({
      email: form.getField('email').value.trim(),
      password: typedPassword(form.getField('password').value),
    }),
  };
}
