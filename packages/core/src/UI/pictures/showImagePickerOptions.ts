import { alert } from '@kelvo/platform/alerts';

import { type FormatMessage, type MessagesOf } from '../../Language';

/** Asks where a photo comes from. The answers run inside the user's touch, without which a browser opens no camera or file. */
export function showImagePickerOptions(formatMessage: FormatMessage, takePhoto: () => void, chooseFromLibrary: () => void): void {
  const text = (name: MessagesOf<'imagePicker.dialog.'>) => formatMessage({ id: `imagePicker.dialog.${name}` });
  alert(text('selectPhoto'), text('selectImageSourceDescription'), [
    { text: text('takePhoto'), onPress: takePhoto },
    { text: text('choseFromLibrary'), onPress: chooseFromLibrary },
    { text: text('cancel'), style: 'cancel' },
  ]);
}
