import { errorText } from '@kelvo/app-config/texts';
import { alert } from '@kelvo/platform/alerts';
import { clipboard } from '@kelvo/platform/clipboard';

/** Copies a text and shows whether that worked: a browser may refuse access to the clipboard. */
export const copy = (text: string, title: string, message?: string, failure?: string): Promise<void> =>
  clipboard.write(text).then(
    () => alert(title, message),
    (error: unknown) => alert('Error', failure ?? errorText(error)),
  );
