import { uuid4 } from '../cryptography';
import { files, temporary } from '../files';
import { chooseFile } from './chooseFile';
import { letUserCrop } from './cropping';
import { cropToJpeg, previewOf, type Size } from './photo';

export { type Cropping, cropping } from './cropping';
export { type Part, type Preview, type Size } from './photo';

/** `width` and `height` are those of the resulting picture. */
export interface PictureOptions extends Size {
  source: 'camera' | 'library';
  /** Between 0 and 1. */
  quality: number;
}

/**
 * Lets the user take or choose a photo and then crop it to the wanted proportions. Resolves with the path of a temporary JPEG file, or with
 * null if the user cancels. Rejects when the browser can't read the file as a picture.
 */
export async function pickImage({ source, ...picture }: PictureOptions): Promise<string | null> {
  const file = await chooseFile('image/*', source === 'camera');
  if (!file) {
    return null;
  }
  return letUserCrop(picture, previewOf(file), async (part) => {
    const path = `${temporary}/${uuid4()}.jpg`;
    await files.write(path, await cropToJpeg(file, part, picture));
    return path;
  });
}
