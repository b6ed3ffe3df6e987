import { isDatabaseOpen } from '@kelvo/database';

/** Reads an initial state from the journal, or returns `fallback` on failure: an unreadable journal must not keep the app from opening. */
export function readOr<Value>(fallback: Value, read: () => Value): Value {
  try {
    return isDatabaseOpen() ? read() : fallback;
  } catch {
    return fallback;
  }
}
