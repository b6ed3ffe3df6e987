import { alert } from '@kelvo/platform/alerts';

import { type FormatMessage } from '../../Language';

/** Asks where a photo comes from. The answers run inside the user's touch, without which a browser opens no camera or file. */
export function showImagePickerOptions(formatMessage: FormatMessage, takePhoto: () => void, chooseFromLibrary: () => void): void {
  const text = (id: string, defaultMessage?: string) => formatMessage({ id: `imagePicker.dialog.${id}`, defaultMessage });
  alert(text('selectPhoto'), text('selectImageSourceDescription', 'Choose where to get your picture from'), [
    { text: text('takePhoto'), onPress: takePhoto },
    { text: text('choseFromLibrary'), onPress: chooseFromLibrary },
    { text: text('cancel'), style: 'cancel' },
  ]);
}
