import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { files, temporary } from '@kelvo/platform/files';

/** Deletes the temporary folder of the last run: if that run ended unexpectedly, the folder may hold an unencrypted photo. */
export async function removeLeftovers(): Promise<void> {
  try {
    if (await files.exists(temporary)) {
      await files.unlink(temporary);
    }
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'removeLeftovers' } });
  }
}
