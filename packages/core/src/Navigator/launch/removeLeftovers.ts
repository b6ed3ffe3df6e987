import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { files, temporary } from '@kelvo/platform/files';

/** A run that ended in the middle may have left a photo in the clear. Nothing temporary belongs to the new one. */
export async function removeLeftovers(): Promise<void> {
  try {
    if (await files.exists(temporary)) {
      await files.unlink(temporary);
    }
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'removeLeftovers' } });
  }
}
