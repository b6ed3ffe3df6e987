import { DamagedFileError } from '../files';
import { type OpenProblem } from './types';

const messages: Record<OpenProblem, string> = {
  'wrong-key': 'The key does not fit the database file.',
  damaged: 'The database file is damaged or no database.',
  'newer-schema': 'The database file was written by a later version of the app.',
  unreadable: 'The database file could not be read or written.',
  'no-room': 'There is no room for the database file.',
  'in-use': 'Another tab has the database.',
  'migration-failed': 'The database could not be upgraded.',
};

/** The reason why a database can't be opened. The file stays unchanged. */
export class DatabaseOpenError extends Error {
  override name = 'DatabaseOpenError';

  constructor(
    readonly problem: OpenProblem,
    cause?: unknown,
  ) {
    super(messages[problem], { cause });
  }
}

/** Turns any error that occurs while a database is being opened into a `DatabaseOpenError`. */
export function openErrorOf(error: unknown): DatabaseOpenError {
  if (error instanceof DatabaseOpenError) {
    return error;
  }
  const isFull = error instanceof DOMException && error.name === 'QuotaExceededError';
  return new DatabaseOpenError(error instanceof DamagedFileError ? 'damaged' : isFull ? 'no-room' : 'unreadable', error);
}
