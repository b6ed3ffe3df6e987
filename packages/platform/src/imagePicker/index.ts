import { uuid4 } from '../cryptography';
import { files, temporary } from '../files';
import { chooseFile } from './chooseFile';
import { cropToJpeg } from './cropToJpeg';

export interface PictureOptions {
  source: 'camera' | 'library';
  /** Of the resulting picture; what stands out is cut off on both sides. */
  width: number;
  height: number;
  /** Between 0 and 1. */
  quality: number;
}

/**
 * Lets the user take or choose a photo. Answers with the path of a temporary JPEG file, or with null if he cancels.
 * Rejects when the file is no picture that this browser can read.
 */
export async function pickImage({ source, ...picture }: PictureOptions): Promise<string | null> {
  const file = await chooseFile('image/*', source === 'camera');
  if (!file) {
    return null;
  }
  const path = `${temporary}/${uuid4()}.jpg`;
  await files.write(path, await cropToJpeg(file, picture));
  return path;
}
