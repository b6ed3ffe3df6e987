import { spanText } from '@kelvo/pralix';

import { getStructuredText } from './passes';

/** What a marked-up text says, for the names of controls. */
export const plainText = (text: string): string =>
  getStructuredText(text, {})
    .map((element) => spanText(element))
    .join('');
