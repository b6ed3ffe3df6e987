import { spanText } from '@kelvo/pralix';

import { getStructuredText } from './passes';

/** Removes the markup from a text, e.g. for an accessible name. */
export const plainText = (text: string): string =>
  getStructuredText(text, {})
    .map((element) => spanText(element))
    .join('');
