import { passwordRules } from '../../Account';
import { type FormatMessage, type MessageId } from '../../Language';

export interface PasswordRequirement {
  name: string;
  /** What the password must contain. */
  regex: RegExp;
}

const names: Record<keyof typeof passwordRules, MessageId> = {
  lowercase: 'onboarding.2FA.registrationscreen.password.requirement.lowercase',
  uppercase: 'onboarding.2FA.registrationscreen.password.requirement.uppercase',
  number: 'onboarding.2FA.registrationscreen.password.requirement.number',
  'special.character': 'onboarding.2FA.registrationscreen.password.requirement.special.character',
  length: 'onboarding.2FA.registrationscreen.password.requirement.length',
};

/** The rules of `isPasswordValid`, one by one and in words. */
export const getPasswordRequirements = (formatMessage: FormatMessage): PasswordRequirement[] =>
  (Object.keys(passwordRules) as (keyof typeof passwordRules)[]).map((rule) => ({
    name: formatMessage({ id: names[rule] }),
    regex: passwordRules[rule],
  }));
