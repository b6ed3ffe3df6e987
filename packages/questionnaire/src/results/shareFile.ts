import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';
import { shareOnce } from '@kelvo/platform/share';

const types: Record<string, string> = { csv: 'text/csv' };
/** Without this mark spreadsheets take "ä" for two strange letters. The server's gets lost where its answer is read as a text. */
const marks: Record<string, string> = { csv: '\uFEFF' };

/** Hands a text over as a file with a name that says nothing of its owner. No copy stays on the device. */
export async function shareFile(text: string, extension: string): Promise<void> {
  const path = `${temporary}/${uuid4()}.${extension}`;
  await files.write(path, `${marks[extension] ?? ''}${text}`);
  await shareOnce({ path, mimeType: types[extension] ?? 'text/plain' });
}
