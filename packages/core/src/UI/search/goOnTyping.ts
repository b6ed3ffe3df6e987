import { type RefObject } from 'react';

import { type SearchHandle } from './Search';

/**
 * After a choice from the list. Who chose by keyboard would stand on a row that names something else by now. Who chose by finger may
 * have closed the phone's keyboard, and it stays closed.
 */
export function goOnTyping(field: RefObject<SearchHandle | null>): void {
  if (globalThis.document?.activeElement?.matches('[aria-pressed]')) {
    field.current?.focus();
  }
}
