import { type FormatMessage } from '@kelvo/core/Language';
import { alert } from '@kelvo/platform/alerts';

/** Tells the user that a report could not be loaded, shown or shared. */
export const alertFailure = (formatMessage: FormatMessage) => {
  alert(formatMessage({ id: '_common.error' }), formatMessage({ id: '_common.errorTryAgain' }));
};
