import { passwordRules } from '../../Account';
import { type FormatMessage } from '../../Language';

export interface PasswordRequirement {
  name: string;
  /** What the password must contain. */
  regex: RegExp;
}

/** The rules of `isPasswordValid`, one by one and in words. */
export const getPasswordRequirements = (formatMessage: FormatMessage): PasswordRequirement[] =>
  (Object.keys(passwordRules) as (keyof typeof passwordRules)[]).map((rule) => ({
    name: formatMessage({ id: `onboarding.2FA.registrationscreen.password.requirement.${rule}` }),
    regex: passwordRules[rule],
  }));
