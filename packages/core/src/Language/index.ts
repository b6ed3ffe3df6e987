export { type MessageId } from '@kelvo/translations';

export { currentFormatter } from './currentFormatter';
export { formatDate } from './dates';
export type { FormatMessage, MessageDescriptor, MessagesOf } from './formatter';
export { LanguageProvider } from './LanguageProvider';
export { getDeviceLocale, hasSignedUpForGermanApp, hasSupportedLocale, setLanguageFacts, type LanguageFacts } from './languageRule';
export { PolicyTypeWithoutStrings, PolicyTypeWithStrings } from './legal/policyTypes';
export { useFormatMessage, useIntl } from './useFormatMessage';
