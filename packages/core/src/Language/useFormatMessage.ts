// oxlint-disable-next-line eslint/no-restricted-imports -- the one place that gives it types
import { useIntl as useReactIntl } from 'react-intl';

import { type FormatMessage, type Formatter } from './formatter';

/** With ids that the compiler checks. */
export const useIntl = useReactIntl as () => Formatter;

/** Turns the id of a text into the text. */
export const useFormatMessage = (): FormatMessage => useIntl().formatMessage;
