/*
 * Turns the update service's data into plain text that a tester can read or copy. updateLog only
 * reads, whereas checkForUpdate also downloads a version when one is available and reports on both
 * steps. Errors of the service are not caught here, so callers must handle a rejected promise.
 */
import { type UpdateLogEntry, updates } from '@kelvo/platform/updates';

import { updateChannel } from '../../SecureStart';

/**
 * Only undefined becomes N/A; a timestamp of 0 is a valid time. A text that can't be parsed as a
 * date makes toISOString throw.
 */
const moment = (time?: string | number) => (time === undefined ? 'N/A' : new Date(time).toISOString());

/**
 * Builds a header line, then a Meta line and a stack trace only if there is something to put in
 * them. With just an updateId of 7, the second line is "  Meta: updateId=7".
 */
function paragraphOf({ timestamp, level, code, message, updateId, assetId, stacktrace = [] }: UpdateLogEntry): string {
  const ids = [updateId && `updateId=${updateId}`, assetId && `assetId=${assetId}`].filter(Boolean);
  return [
    `[${moment(timestamp)}] [${level.toUpperCase()}] [${code}] ${message}`,
    ...(ids.length > 0 ? [`  Meta: ${ids.join(' | ')}`] : []),
    ...(stacktrace.length > 0 ? ['  Stacktrace:', ...stacktrace.map((frame) => `    ${frame}`)] : []),
  ].join('\n');
}

/** The recent log entries of the update service, as text. */
export async function updateLog(): Promise<string> {
  if (!updates.available) {
    return 'The update service is not available.';
  }
  const entries = await updates.readLogEntries();
  return entries.length > 0 ? entries.map(paragraphOf).join('\n\n') : 'No update logs available.';
}

/** Asks for a newer version and fetches it. */
export async function checkForUpdate(): Promise<{ isAvailable: boolean; report: string }> {
  const { isAvailable, manifest = {} } = await updates.check();
  const lines = ['Update Check Result:', '', `Available: ${isAvailable}`, `Channel: ${updateChannel()}`];
  if (isAvailable) {
    // The download finishes before the report is returned, so a caller may offer a reload straight
    // away.
    const fetched = await updates.fetch();
    lines.push(
      `Update ID: ${manifest.id ?? 'N/A'}`,
      `Created At: ${moment(manifest.createdAt)}`,
      `Runtime Version: ${manifest.runtimeVersion ?? 'N/A'}`,
      `Channel: ${manifest.channel ?? 'N/A'}`,
      '',
      'Fetch Result:',
      `Is New: ${fetched.isNew}`,
      `Manifest: ${fetched.manifest ? 'Available' : 'N/A'}`,
    );
    if (fetched.manifest) {
      lines.push(`Fetched Update ID: ${fetched.manifest.id ?? 'N/A'}`, `Fetched Created At: ${moment(fetched.manifest.createdAt)}`);
    }
  } else {
    lines.push('', 'No update available.');
  }
  return { isAvailable, report: lines.join('\n') };
}
