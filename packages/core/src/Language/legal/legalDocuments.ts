import { instructionsForUse, legalDocuments } from '@kelvo/translations/legal';

import { getDeviceLocale } from '../languageRule';

export const getPrivacyPolicyByCountry = (): string => legalDocuments[getDeviceLocale()].privacyPolicy;

export const getTermsOfUseByCountry = (): string => legalDocuments[getDeviceLocale()].termsOfUse;

/** They are approved in German only. */
export const getInstructionsForUse = (): string => instructionsForUse;
