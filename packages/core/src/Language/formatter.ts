import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AppLocale } from '@kelvo/app-config/locale';
import { asTyped } from '@kelvo/pralix';
import { type MessageId, type Messages } from '@kelvo/translations';
import { createIntl, ReactIntlErrorCode, type IntlShape } from 'react-intl';
import { Text } from 'react-native';

export interface MessageDescriptor {
  id: MessageId | (string & {});
  /** Shown when the language has no text for the id. */
  defaultMessage?: string;
}

export type FormatMessage = (message: MessageDescriptor, values?: Record<string, string | number>) => string;

const markup = /\[(?:b|i|u|s|link|color=[^\]]*)\]/;

/** The formatter of a language. Values in a text with markup are shown as they are: brackets that a person typed are no markup. */
export function createFormatter(locale: AppLocale, messages: Messages): IntlShape {
  const intl = createIntl({
    locale,
    defaultLocale: locale,
    messages,
    textComponent: Text,
    onError(error) {
      // Some screens bring along a text that no catalog holds.
      if (error.code !== ReactIntlErrorCode.MISSING_TRANSLATION) {
        SentryUtil.captureException(error);
      }
    },
  });
  const formatMessage: FormatMessage = (message, values = {}) => {
    const text = messages[message.id] ?? message.defaultMessage ?? '';
    const safe = Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? asTyped(value) : value]);
    return intl.formatMessage(message, markup.test(text) ? Object.fromEntries(safe) : values);
  };
  return { ...intl, formatMessage: formatMessage as IntlShape['formatMessage'] };
}
