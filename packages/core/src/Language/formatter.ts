import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AppLocale } from '@kelvo/app-config/locale';
import { asTyped } from '@kelvo/pralix/text';
import { now } from '@kelvo/platform/clock';
import { type MessageId, type Messages } from '@kelvo/translations';
import { createIntl, ReactIntlErrorCode, type IntlShape } from 'react-intl';
import { Text } from 'react-native';

interface KnownMessage {
  id: MessageId;
  defaultMessage?: string;
}

/** An id that no catalog holds brings its text along. */
export type MessageDescriptor = KnownMessage | { id: string; defaultMessage: string };

/** What may follow a prefix: `addtracking.food.${name}` is an id for each `name: MessagesOf<'addtracking.food.'>`. */
export type MessagesOf<Prefix extends string, Id = MessageId> = Id extends `${Prefix}${infer Name}` ? Name : never;

type Values = Record<string, string | number>;

export interface FormatMessage {
  /** By itself, so that the compiler also checks ids that are built from parts. */
  (message: KnownMessage, values?: Values): string;
  (message: MessageDescriptor, values?: Values): string;
}

export type Formatter = Pick<IntlShape, 'locale' | 'formatDate' | 'formatList' | 'formatNumber' | 'formatTime'> & {
  formatMessage: FormatMessage;
};

const markup = /\[(?:b|i|u|s|link|color=[^\]]*)\]/;
/** Without them a text is shown as it stands. */
const SIGNS = /[{}'<]/;

/** The formatter of a language. Values in a text with markup are shown as they are: brackets that a person typed are no markup. */
export function createFormatter(locale: AppLocale, messages: Messages): Formatter {
  let made: { intl: IntlShape; offset: number } | undefined;
  const create = () =>
    createIntl({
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
  // Asks the browser which languages it can write dates and numbers in, which takes a phone a while: not before a text needs it.
  const intl = () => {
    // It goes on writing the time of the place at which it was made, whatever the phone shows after a flight.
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
      const safe = Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? asTyped(value) : value]);
      return intl().formatMessage(message, markup.test(text) ? Object.fromEntries(safe) : values);
    },
  };
}
