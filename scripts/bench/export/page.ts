import { temporary } from '../../../packages/platform/src/files';
import { shareAndDelete } from '../../../packages/platform/src/share';
import { downloadToFile } from '../../../packages/platform/src/transfer';

const path = `${temporary}/archive.zip`;

const bench = {
  download: () => downloadToFile({ url: '/archive', toFile: path }),
  /** Saves the file, because Chromium has no share sheet here. */
  save: () => shareAndDelete({ path, mimeType: 'application/zip' }),
};
Object.assign(globalThis, { bench });
