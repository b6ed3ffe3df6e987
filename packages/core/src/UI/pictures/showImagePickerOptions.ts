import { alert } from '@kelvo/platform/alerts';

import { type FormatMessage, type MessageId } from '../../Language';

/** Asks whether to take or choose a photo. The callbacks run inside the tap event, because browsers open the camera or files only then. */
export function showImagePickerOptions(formatMessage: FormatMessage, takePhoto: () => void, chooseFromLibrary: () => void): void {
  const text = (id: MessageId) => formatMessage({ id });
  alert(text('imagePicker.dialog.selectPhoto'), text('imagePicker.dialog.selectImageSourceDescription'), [
    { text: text('imagePicker.dialog.takePhoto'), onPress: takePhoto },
    { text: text('imagePicker.dialog.choseFromLibrary'), onPress: chooseFromLibrary },
    { text: text('imagePicker.dialog.cancel'), style: 'cancel' },
  ]);
}
