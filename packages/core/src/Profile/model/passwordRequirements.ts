import { type FormatMessage } from '../../Language';

export interface PasswordRequirement {
  name: string;
  /** What the password must contain. */
  regex: RegExp;
}

const rules = { lowercase: /[a-z]/, uppercase: /[A-Z]/, number: /[0-9]/, 'special.character': /[!-/:-@[-`{-~]/, length: /^.{12,}$/ };

/** The rules of `isPasswordValid`, one by one and in words. */
export const getPasswordRequirements = (formatMessage: FormatMessage): PasswordRequirement[] =>
  Object.entries(rules).map(([id, regex]) => ({
    name: formatMessage({ id: `onboarding.2FA.registrationscreen.password.requirement.${id}` }),
    regex,
  }));
