const atom = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const quoted = String.raw`"(?:[\x01-\x08\x0B\x0C\x0E-\x1F\x21\x23-\x5B\x5D-\x7F]|\\[\x01-\x09\x0B\x0C\x0E-\x7F])*"`;
const label = '[a-z0-9]+(?:-+[a-z0-9]+)*';
const number = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9]?[0-9])';
const tagged = String.raw`[a-z0-9-]*[a-z0-9]:(?:[\x01-\x08\x0B\x0C\x0E-\x1F\x21-\x7F]|\\[\x09\x20])+`;
const localPart = String.raw`(?:${atom}(?:\.${atom})*|${quoted})`;
const domain = String.raw`(?:(?:${label}\.)+${label}|\[(?:${number}\.){3}(?:${number}|${tagged})\])`;
const address = new RegExp(`^${localPart}@${domain}$`);

export const isEmailValid = (text: string): boolean => address.test(text.toLowerCase());

/** What a password must contain, in the order in which users read it. */
export const passwordRules = {
  lowercase: /[a-z]/,
  uppercase: /[A-Z]/,
  number: /[0-9]/,
  'special.character': /[!-/:-@[-`{-~]/,
  length: /^.{12,}$/,
};

/** Removes spaces at both ends, because keyboards add one after a completed word. Used for new passwords and for the sign-in. */
export const typedPassword = (text: string): string => text.trim();

export const isPasswordValid = (text: string): boolean => Object.values(passwordRules).every((rule) => rule.test(typedPassword(text)));
