import { type RefObject } from 'react';

import { type SearchHandle } from './Search';

/**
 * Call this after the user has chosen a row. A choice by keyboard leaves the focus on the row, which may show something else by now, so
 * the focus returns to the search field. After a tap nothing happens: if the user has closed the on-screen keyboard, it stays closed.
 */
export function returnFocusToSearch(field: RefObject<SearchHandle | null>): void {
  if (globalThis.document?.activeElement?.matches('[aria-pressed]')) {
    field.current?.focus();
  }
}
