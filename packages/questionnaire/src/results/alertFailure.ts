import { type FormatMessage } from '@kelvo/core/Language';
import { alert } from '@kelvo/platform/alerts';

/** A report could not be fetched, shown or shared. */
export const alertFailure = (formatMessage: FormatMessage) => {
  alert(formatMessage({ id: '_common.error' }), formatMessage({ id: '_common.errorTryAgain' }));
};
