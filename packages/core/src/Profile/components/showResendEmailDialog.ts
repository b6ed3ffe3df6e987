import { alert } from '@kelvo/platform/alerts';

import { type FormatMessage } from '../../Language';

/** Asks whether the mail with the confirmation link shall be sent again. */
export function showResendEmailDialog(formatMessage: FormatMessage, resend: () => void): void {
  alert(
    formatMessage({ id: 'profile.resendEmailConfirmation' }),
    formatMessage({ id: 'profile.doYouWantKelvoToResendYouAConfirmationEmail?' }),
    [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      { text: formatMessage({ id: '_common.yes' }), onPress: resend },
    ],
  );
}
