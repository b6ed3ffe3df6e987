import { type Context } from 'hono';

import { addressOf } from './address';
import { type Language, languageOf } from './language';

/** Who asks decides the language, and the address under which he finds pictures and pages. */
export interface Reader {
  language: Language;
  /** Such as "http://localhost:4000". */
  origin: string;
}

export const readerOf = (c: Context): Reader => ({ language: languageOf(c), origin: addressOf(c).origin });
