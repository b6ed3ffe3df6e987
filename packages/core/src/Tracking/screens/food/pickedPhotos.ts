import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';

/** Photos that were picked and are not stored yet. They are plain pictures, so none may outlive the editor. */
const folder = `${temporary}/pickedMealPhotos`;

const ignore = () => undefined;

/** Moves a photo here and answers where it is. */
export async function takeInPhoto(path: string): Promise<string> {
  const own = `${folder}/${uuid4()}.jpg`;
  await files.move(path, own);
  return own;
}

/** Stored photos and web addresses stay. */
export async function discardPhoto(path: string | null | undefined): Promise<void> {
  if (path?.startsWith(folder)) {
    await files.unlink(path).catch(ignore); // it may have been stored meanwhile, and is gone then
  }
}

export async function discardAllPhotos(): Promise<void> {
  await files.unlink(folder).catch(ignore); // mostly there is none
}
