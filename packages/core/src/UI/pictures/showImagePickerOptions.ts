import { alert } from '@kelvo/platform/alerts';

import { type FormatMessage, type MessageId } from '../../Language';

/** Asks where a photo comes from. The answers run inside the user's touch, without which a browser opens no camera or file. */
export function showImagePickerOptions(formatMessage: FormatMessage, takePhoto: () => void, chooseFromLibrary: () => void): void {
  const text = (id: MessageId) => formatMessage({ id });
  alert(text('imagePicker.dialog.selectPhoto'), text('imagePicker.dialog.selectImageSourceDescription'), [
    { text: text('imagePicker.dialog.takePhoto'), onPress: takePhoto },
    { text: text('imagePicker.dialog.choseFromLibrary'), onPress: chooseFromLibrary },
    { text: text('imagePicker.dialog.cancel'), style: 'cancel' },
  ]);
}
