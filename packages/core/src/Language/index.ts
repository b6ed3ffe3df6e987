export { useIntl } from 'react-intl';

export { formatDate } from './dates';
export type { FormatMessage, MessageDescriptor } from './formatter';
export { LanguageProvider } from './LanguageProvider';
export { getDeviceLocale, hasSignedUpForGermanApp, hasSupportedLocale, setLanguageFacts, type LanguageFacts } from './languageRule';
export { PolicyTypeWithoutStrings, PolicyTypeWithStrings } from './legal/policyTypes';
export { useFormatMessage } from './useFormatMessage';
