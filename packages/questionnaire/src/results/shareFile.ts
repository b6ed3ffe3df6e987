import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';
import { shareAndDelete } from '@kelvo/platform/share';

const types: Record<string, string> = { csv: 'text/csv' };
/** The byte order mark, without which spreadsheets garble "ä". The server sends one, but it is lost when the answer is read as text. */
const marks: Record<string, string> = { csv: '\uFEFF' };

/** Shares a text as a file whose random name reveals nothing about the user. No copy stays on the device. */
export async function shareFile(text: string, extension: string): Promise<void> {
  const path = `${temporary}/${uuid4()}.${extension}`;
  await files.write(path, `${marks[extension] ?? ''}${text}`);
  await shareAndDelete({ path, mimeType: types[extension] ?? 'text/plain' });
}
