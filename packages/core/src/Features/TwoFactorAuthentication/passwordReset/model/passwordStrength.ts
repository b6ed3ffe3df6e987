import { type MessagesOf } from '../../../../Language';

export type Level = 0 | 1 | 2 | 3 | 4;

export interface PasswordStrength {
  score: Level;
  /** Texts for the user: what is missing, and how good the password is. */
  feedback: readonly `passwordstrength.${MessagesOf<'passwordstrength.'>}`[];
  /** True when the password meets all requirements. */
  isSecure: boolean;
  hasMinLength: boolean;
  hasUppercase: boolean;
  hasLowercase: boolean;
  hasNumbers: boolean;
  hasSpecialChars: boolean;
  isNotCommon: boolean;
}

/** The strength before the user has typed anything. */
export const unknownStrength: PasswordStrength = {
  score: 0,
  feedback: [],
  isSecure: false,
  hasMinLength: false,
  hasUppercase: false,
  hasLowercase: false,
  hasNumbers: false,
  hasSpecialChars: false,
  isNotCommon: false,
};

const MIN_LENGTH = 12;
const LONG = 16;
const MIN_KINDS = 3;

const commonPasswords: ReadonlySet<string> = new Set([
  '123456',
  '123456789',
  '1234567890',
  'qwerty',
  'abc123',
  'password',
  'password1',
  'password123',
  'password!',
  'passwort',
  'passwort123',
  'passwort!',
  'letmein',
  'iloveyou',
  'sunshine',
  'princess',
  'football',
  'dragon',
  'monkey',
  'welcome123',
  'kelvo',
  'kelvo123',
]);
/** The last pattern matches a repeated character or a repeated group of characters. */
const commonPatterns = [/^123+/, /^abc+/i, /^qwe+/i, /password/i, /passwort/i, /welcome/i, /^(.+)\1+$/];

const isCommonPassword = (password: string): boolean =>
  commonPasswords.has(password.toLowerCase()) || commonPatterns.some((pattern) => pattern.test(password));

interface Findings extends Omit<PasswordStrength, 'score' | 'feedback' | 'isSecure'> {
  hasKinds: boolean;
}

function examine(password: string): Findings {
  const kinds = {
    hasUppercase: /[A-Z]/.test(password),
    hasLowercase: /[a-z]/.test(password),
    hasNumbers: /\d/.test(password),
    hasSpecialChars: /[!#$%^&*(),.?:{}|<>@"]/.test(password),
  };
  return {
    ...kinds,
    hasMinLength: password.length >= MIN_LENGTH,
    hasKinds: Object.values(kinds).filter(Boolean).length >= MIN_KINDS,
    isNotCommon: !isCommonPassword(password),
  };
}

/** The texts of the rules that are broken. */
const broken = <Id extends string>(rules: readonly (readonly [isKept: boolean, text: Id])[]): Id[] =>
  rules.filter(([isKept]) => !isKept).map(([, text]) => text);

export function calculatePasswordStrength(password: string): PasswordStrength {
  const { hasKinds, ...findings } = examine(password);
  const { hasMinLength, isNotCommon } = findings;
  const isVaried = new Set(password).size / password.length > 0.6;
  const points = [hasMinLength, hasKinds, isNotCommon, password.length >= LONG, isVaried].filter(Boolean).length;
  const score = Math.min(points, 4) as Level;
  const advice = broken([
    [hasMinLength, 'passwordstrength.advice.length'],
    [hasKinds, 'passwordstrength.advice.kinds'],
    [isNotCommon, 'passwordstrength.advice.common'],
  ]);
  return {
    ...findings,
    score,
    feedback: [...advice, `passwordstrength.level.${score}`],
    isSecure: hasMinLength && hasKinds && isNotCommon,
  };
}

/** Whether a new password may be used, and if not, why. */
export function validatePassword(password: string) {
  const { hasMinLength, hasKinds, isNotCommon } = examine(password);
  const errors = broken([
    [hasMinLength, 'passwordstrength.error.length'],
    [isNotCommon, 'passwordstrength.error.common'],
    [hasKinds, 'passwordstrength.error.kinds'],
  ]);
  return { isValid: errors.length === 0, errors };
}
