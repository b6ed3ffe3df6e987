import { localDatabase } from '@kelvo/database';

import { type FormatMessage } from '../../Language';
import { getWarningMessageDescriptorFromTrackingWarningType } from './healthWarnings';
import { waitingWarnings } from './waitingWarnings';

/**
 * Warnings are shown once the editor is closed. Who can't save, because his device is full, may close the app instead: so he reads here
 * what he has not confirmed yet. Whom to call stands where a small phone shows it at once.
 */
export function failedSaveText(formatMessage: FormatMessage): string {
  const [first, ...others] = waitingWarnings(localDatabase.objects('TrackingWarning').slice()).map(
    getWarningMessageDescriptorFromTrackingWarningType,
  );
  const warnings = first ? [first, { id: 'tracking.warningDialog.whomToCall' } as const, ...others] : [];
  return [...warnings, { id: 'tracking.save.failed.text' } as const].map((text) => formatMessage(text).trim()).join('\n\n');
}
