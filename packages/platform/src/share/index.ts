import { files } from '../files';

export interface SharedFile {
  path: string;
  mimeType: string;
  /** The file name that the receiver sees. When omitted, the file's own name. */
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
 * Hands a file to another app, or saves it when the browser has no share sheet. `shared` is false when the user cancelled. Rejects when the
 * device has no room for the copy that the browser makes.
 */
export async function shareFile({ path, mimeType, name, title }: SharedFile): Promise<{ shared: boolean }> {
  const file = new File([await files.blob(path)], name ?? path.slice(path.lastIndexOf('/') + 1), { type: mimeType });
  // When the device is full, the browser drops the content without an error and only fails when it reads the file.
  await new Response(file.slice(-1)).arrayBuffer();
  if (!navigator.canShare?.({ files: [file] })) {
    save(file);
    return { shared: true };
  }
  try {
    await navigator.share({ files: [file], title });
    return { shared: true };
  } catch (error) {
    const reason = error instanceof DOMException ? error.name : '';
    // The user cancelled, or tapped twice while the share sheet was already open.
    if (reason === 'AbortError' || reason === 'InvalidStateError') {
      return { shared: false };
    }
    // The browser opens the share sheet only shortly after a tap, and a slow download may have taken longer than that.
    if (reason === 'NotAllowedError') {
      save(file);
      return { shared: true };
    }
    throw error;
  }
}

/** Shares a file that must not stay on the device, such as a report. The file is deleted afterwards, even if sharing fails. */
export async function shareAndDelete(file: SharedFile): Promise<{ shared: boolean }> {
  try {
    return await shareFile(file);
  } finally {
    // If the file can't be deleted now, the next start does it, provided that it is in the temporary folder.
    await files.unlink(file.path).catch(() => undefined);
  }
}
