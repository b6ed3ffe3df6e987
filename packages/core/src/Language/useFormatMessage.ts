// oxlint-disable-next-line eslint/no-restricted-imports -- the one place that gives it types
import { type IntlShape, useIntl as useReactIntl } from 'react-intl';

import { type FormatMessage } from './formatter';

/** With ids that the compiler checks. */
export const useIntl = useReactIntl as () => Omit<IntlShape, 'formatMessage'> & { formatMessage: FormatMessage };

/** Turns the id of a text into the text. */
export const useFormatMessage = (): FormatMessage => useIntl().formatMessage;
