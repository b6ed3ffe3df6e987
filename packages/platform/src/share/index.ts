import { files } from '../files';

export interface SharedFile {
  path: string;
  mimeType: string;
  /** What the receiver sees; the file's own name if none is given. */
  name?: string;
  title?: string;
}

const longestDownloadMs = 60_000;

function save(file: File) {
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  setTimeout(() => {
    URL.revokeObjectURL(address);
  }, longestDownloadMs);
}

/**
 * Hands a file to another app, or saves it where the browser has no share sheet.
 * `shared` is false when the user changed his mind.
 */
export async function shareFile({ path, mimeType, name, title }: SharedFile): Promise<{ shared: boolean }> {
  const bytes = await files.readBytes(path);
  const file = new File([bytes as BlobPart], name ?? path.slice(path.lastIndexOf('/') + 1), { type: mimeType });
  if (!navigator.canShare?.({ files: [file] })) {
    save(file);
    return { shared: true };
  }
  try {
    await navigator.share({ files: [file], title });
    return { shared: true };
  } catch (error) {
    const reason = error instanceof DOMException ? error.name : '';
    // He changed his mind, or has tapped twice: the sheet is open already.
    if (reason === 'AbortError' || reason === 'InvalidStateError') {
      return { shared: false };
    }
    // Only a tap opens the sheet, and a slow download outlasts what the browser takes for one.
    if (reason === 'NotAllowedError') {
      save(file);
      return { shared: true };
    }
    throw error;
  }
}

/** For what must not stay on the device, such as a report: whatever comes of the sharing, the file is gone afterwards. */
export async function shareOnce(file: SharedFile): Promise<{ shared: boolean }> {
  try {
    return await shareFile(file);
  } finally {
    // Among the temporary files, the next start removes what is left.
    await files.unlink(file.path).catch(() => undefined);
  }
}
