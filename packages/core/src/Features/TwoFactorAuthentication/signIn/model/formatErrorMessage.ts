import { APP_LOCKED } from '@kelvo/app-config/constants';

import { type FormatMessage } from '../../../../Language';
import { getErrorResponse, getServerMessage } from '../../failedRequest';

/** The reason for a failed sign-in: the server's message, or a general text if there is none. */
export function formatErrorMessage(error: unknown, formatMessage: FormatMessage): string | undefined {
  if (!error) {
    return undefined;
  }
  if (getErrorResponse(error).status === APP_LOCKED) {
    return formatMessage({ id: 'profile.appLockedTitle' });
  }
  const [first] = [getServerMessage(error, 'non_field_errors')].flat();
  return first || formatMessage({ id: 'error.somethingWentWrong' });
}
