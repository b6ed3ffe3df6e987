import { createEvent } from '@kelvo/platform/events';

import { type ProgramArticle } from '../Api';

/** Emitted when an article of the program was finished, so that the program's pages can tick it before the server has answered. */
export const [emitProgressUpdate, useProgressUpdateListener] = createEvent<ProgramArticle>('ProgressUpdate');
