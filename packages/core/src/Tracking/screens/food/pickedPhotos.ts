import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';

/** For photos that were picked but not stored yet. They are not encrypted, so they must be deleted when the editor closes. */
const folder = `${temporary}/pickedMealPhotos`;

const ignore = () => undefined;

/** Moves a picked photo into `folder` and returns its new path. */
export async function takeInPhoto(path: string): Promise<string> {
  const own = `${folder}/${uuid4()}.jpg`;
  await files.move(path, own);
  return own;
}

/** Deletes a picked photo. Paths outside `folder`, such as those of stored photos and web addresses, are ignored. */
export async function discardPhoto(path: string | null | undefined): Promise<void> {
  if (path?.startsWith(folder)) {
    await files.unlink(path).catch(ignore); // fails if the photo was stored meanwhile, which removes the file
  }
}

export async function discardAllPhotos(): Promise<void> {
  await files.unlink(folder).catch(ignore); // usually the folder doesn't exist
}
