/**
 * Names the legal documents that `PolicyScreen` can show, by number or by text.
 */
export enum PolicyTypeWithoutStrings {
  TERMS = 0,
  PRIVACY = 1,
}

export enum PolicyTypeWithStrings {
  TERMS = 'Terms of Use',
  PRIVACY = 'Privacy Policy',
  IMPRINT = 'Imprint',
}
