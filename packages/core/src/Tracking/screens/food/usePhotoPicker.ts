import { alert } from '@kelvo/platform/alerts';
import { pickImage, type PictureOptions } from '@kelvo/platform/imagePicker';
import { Keyboard } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { showImagePickerOptions } from '../../../UI/pictures';
import { takeInPhoto } from './pickedPhotos';

const picture = { width: 1200, height: 675, quality: 0.9 };

/** Lets the user take or select a photo of the meal. `onPicked` gets the path of an unencrypted file, and must see to its deletion. */
export function usePhotoPicker(onPicked: (path: string) => void): () => void {
  const formatMessage = useFormatMessage();
  const pick = (source: PictureOptions['source']) => async () => {
    try {
      const path = await pickImage({ ...picture, source });
      if (path) {
        onPicked(await takeInPhoto(path));
      }
    } catch {
      alert(formatMessage({ id: '_common.error' }), formatMessage({ id: 'imagePicker.unreadable' }));
    }
  };
  return () => {
    Keyboard.dismiss();
    showImagePickerOptions(
      formatMessage,
      () => void pick('camera')(),
      () => void pick('library')(),
    );
  };
}
