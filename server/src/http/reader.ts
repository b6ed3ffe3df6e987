import { type Context } from 'hono';

import { requestUrl } from './requestUrl';
import { type Language, languageOf } from './language';

/** What a response needs to know about its reader: the language, and the origin for links to pictures and pages of this server. */
export interface Reader {
  language: Language;
  /** Such as "http://localhost:4000". */
  origin: string;
}

export const readerOf = (c: Context): Reader => ({ language: languageOf(c), origin: requestUrl(c).origin });
