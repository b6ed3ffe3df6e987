import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';
import { shareAndDelete } from '@kelvo/platform/share';

/** Hands the report to another app. Failures need no message: the user sees that nothing was shared. */
export async function exportXMLData(xml: string): Promise<void> {
  try {
    const path = `${temporary}/${uuid4()}`;
    await files.write(path, xml, 'utf8');
    await shareAndDelete({ path, mimeType: 'application/xml', name: 'data.xml' });
  } catch {
    // Nothing was shared, and no file is left.
  }
}
