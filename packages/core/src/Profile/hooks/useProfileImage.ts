import { userProfileImagePath, userProfileImageUri } from '@kelvo/app-config/constants';
import { encryptFile, getEncryptedFilePath } from '@kelvo/database/files';
import { documents, files } from '@kelvo/platform/files';
import { pickImage } from '@kelvo/platform/imagePicker';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useState } from 'react';

const SIZE = 240;
const ignore = () => undefined;

/** The path of the user's picture, empty when there is none. */
async function storedPath(): Promise<string> {
  const path = await plainStore.get(userProfileImagePath);
  return path && (await files.exists(path)) ? path : '';
}

/** Stores the picture and returns its path. It is encrypted on the way, because an unencrypted copy would remain after a crash. */
async function store(picked: string): Promise<string> {
  const former = await storedPath();
  const path = getEncryptedFilePath(`${documents}/profile${picked.split('/').at(-1)}`);
  await encryptFile(picked, path);
  await Promise.all([userProfileImagePath, userProfileImageUri].map((key) => plainStore.set(key, path)));
  await (former && files.unlink(former).catch(ignore));
  return path;
}

/** The path of the user's picture, and functions to change it. */
export function useProfileImage() {
  const [encryptedImagePath, setPath] = useState('');
  const refreshProfileImage = () => storedPath().then(setPath, () => setPath(''));
  useEffect(() => void refreshProfileImage(), []);

  const addPicture = async (source: 'camera' | 'library') => {
    const picked = await pickImage({ source, width: SIZE, height: SIZE, quality: 0.9 }).catch(ignore);
    if (picked) {
      await store(picked).then(setPath, refreshProfileImage);
      void files.unlink(picked).catch(ignore);
    }
  };
  return {
    encryptedImagePath,
    addPictureFromCamera: () => void addPicture('camera'),
    addPictureFromGallery: () => void addPicture('library'),
  };
}
