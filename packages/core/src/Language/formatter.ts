import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AppLocale } from '@kelvo/app-config/locale';
import { escapeMarkup } from '@kelvo/pralix/text';
import { now } from '@kelvo/platform/clock';
import { type MessageId, type Messages } from '@kelvo/translations';
import { createIntl, ReactIntlErrorCode, type IntlShape } from 'react-intl';
import { Text } from 'react-native';

interface KnownMessage {
  id: MessageId;
  defaultMessage?: string;
}

/** A message whose id is in no catalogue must bring its own text. */
export type MessageDescriptor = KnownMessage | { id: string; defaultMessage: string };

/** The ends of the message ids with a prefix: `addtracking.food.${name}` is an id for each `name: MessagesOf<'addtracking.food.'>`. */
export type MessagesOf<Prefix extends string, Id = MessageId> = Id extends `${Prefix}${infer Name}` ? Name : never;

type Values = Record<string, string | number>;

export interface FormatMessage {
  /** A separate overload, so that the compiler also checks ids that are built from parts. */
  (message: KnownMessage, values?: Values): string;
  (message: MessageDescriptor, values?: Values): string;
}

export type Formatter = Pick<IntlShape, 'locale' | 'formatDate' | 'formatList' | 'formatNumber' | 'formatTime'> & {
  formatMessage: FormatMessage;
};

const markup = /\[(?:b|i|u|s|link|color=[^\]]*)\]/;
/** A text without any of these characters needs no formatting. */
const SIGNS = /[{}'<]/;

/** Creates the formatter of a language. In texts with markup, values are shown as typed: brackets inside a value are no markup. */
export function createFormatter(locale: AppLocale, messages: Messages): Formatter {
  let made: { intl: IntlShape; offset: number } | undefined;
  const create = () =>
    createIntl({
      locale,
      defaultLocale: locale,
      messages,
      textComponent: Text,
      onError(error) {
        // A missing translation is no error: some screens use a default message that is in no catalogue.
        if (error.code !== ReactIntlErrorCode.MISSING_TRANSLATION) {
          SentryUtil.captureException(error);
        }
      },
    });
  // Created lazily: `createIntl` checks which locales the browser supports, which is slow on a phone.
  const intl = () => {
    // The formatter keeps the time zone in which it was created, so a change of the time zone needs a new one.
    const offset = now().getTimezoneOffset();
    if (made?.offset !== offset) {
      made = { intl: create(), offset };
    }
    return made.intl;
  };
  return {
    locale,
    get formatDate() {
      return intl().formatDate;
    },
    get formatList() {
      return intl().formatList;
    },
    get formatNumber() {
      return intl().formatNumber;
    },
    get formatTime() {
      return intl().formatTime;
    },
    formatMessage(message: MessageDescriptor, values: Values = {}) {
      const text = messages[message.id] ?? message.defaultMessage ?? '';
      if (text && !SIGNS.test(text)) {
        return text;
      }
      const safe = Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? escapeMarkup(value) : value]);
      return intl().formatMessage(message, markup.test(text) ? Object.fromEntries(safe) : values);
    },
  };
}
