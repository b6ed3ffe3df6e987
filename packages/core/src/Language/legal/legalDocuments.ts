import { instructionsForUse, legalDocuments } from '@kelvo/translations/legal';

import { getDeviceLocale } from '../languageRule';

export const getPrivacyPolicyByCountry = (): string => legalDocuments[getDeviceLocale()].privacyPolicy;

export const getTermsOfUseByCountry = (): string => legalDocuments[getDeviceLocale()].termsOfUse;

/** Always in German, the only language in which the instructions are approved. */
export const getInstructionsForUse = (): string => instructionsForUse;
