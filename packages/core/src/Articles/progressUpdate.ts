import { createEvent } from '@kelvo/platform/events';

import { type ProgramArticle } from '../Api';

/** An article of the program was finished. The program's pages tick it before the server has answered. */
export const [emitProgressUpdate, useProgressUpdateListener] = createEvent<ProgramArticle>('ProgressUpdate');
