import { localDatabase } from '@kelvo/database';

import { type FormatMessage } from '../../Language';
import { getWarningMessageDescriptorFromTrackingWarningType } from './healthWarnings';
import { waitingWarnings } from './waitingWarnings';

/**
 * The message after a failed save, with the unconfirmed health warnings. These are normally shown once the editor is closed, but a user who
 * can't save may close the app instead. Whom to call follows the first warning, where a small phone shows it without scrolling.
 */
export function failedSaveText(formatMessage: FormatMessage): string {
  const [first, ...others] = waitingWarnings(localDatabase.objects('TrackingWarning').slice()).map(
    getWarningMessageDescriptorFromTrackingWarningType,
  );
  const warnings = first ? [first, { id: 'tracking.warningDialog.whomToCall' } as const, ...others] : [];
  return [...warnings, { id: 'tracking.save.failed.text' } as const].map((text) => formatMessage(text).trim()).join('\n\n');
}
