import { APP_LOCKED } from '@kelvo/app-config/constants';

import { type FormatMessage } from '../../../../Language';
import { answerOf, messageOf } from '../../failedRequest';

/** Why a sign-in failed: in the server's words where it has any. */
export function formatErrorMessage(error: unknown, formatMessage: FormatMessage): string | undefined {
  if (!error) {
    return undefined;
  }
  if (answerOf(error).status === APP_LOCKED) {
    return formatMessage({ id: 'profile.appLockedTitle' });
  }
  const [first] = [messageOf(error, 'non_field_errors')].flat();
  return first || formatMessage({ id: 'error.somethingWentWrong' });
}
