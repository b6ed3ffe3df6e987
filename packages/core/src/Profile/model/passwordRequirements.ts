import { passwordRules } from '../../Account';
import { type FormatMessage } from '../../Language';

export interface PasswordRequirement {
  name: string;
  /** What the password must contain. */
  regex: RegExp;
}

/** The rules of `isPasswordValid`, one by one and in words. */
export const getPasswordRequirements = (formatMessage: FormatMessage): PasswordRequirement[] =>
  Object.entries(passwordRules).map(([id, regex]) => ({
    name: formatMessage({ id: `onboarding.2FA.registrationscreen.password.requirement.${id}` }),
    regex,
  }));
