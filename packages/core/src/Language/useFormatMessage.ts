// oxlint-disable-next-line eslint/no-restricted-imports -- the one place that gives it types
import { useIntl as useReactIntl } from 'react-intl';

import { type FormatMessage, type Formatter } from './formatter';

/** React Intl's hook, typed so that the compiler checks the message ids. */
export const useIntl = useReactIntl as () => Formatter;

/** Returns the function that turns a message id into its text. */
export const useFormatMessage = (): FormatMessage => useIntl().formatMessage;
