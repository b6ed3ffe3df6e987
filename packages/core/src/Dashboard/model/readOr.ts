import { isDatabaseOpen } from '@kelvo/database';

/** For the state at the start: a journal that can't be read must not keep the app from opening. */
export function readOr<Value>(fallback: Value, read: () => Value): Value {
  try {
    return isDatabaseOpen() ? read() : fallback;
  } catch {
    return fallback;
  }
}
