import { useIntl } from 'react-intl';

import { type FormatMessage } from './formatter';

/** Turns the id of a text into the text. */
export const useFormatMessage = (): FormatMessage => useIntl().formatMessage as FormatMessage;
