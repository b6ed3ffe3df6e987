import { localStorageItem } from '@kelvo/platform/browserStore';

/** Stored outside the database, to tell a new user from one whose journal the browser has deleted. */
const mark = localStorageItem<'here' | 'lost'>('kelvo.journal');

/** Remembers whether the journal on this device has an owner. Called when the database opens and after each change to the account. */
export function markJournal(isSomebodys: boolean): void {
  if (isSomebodys || mark.get() === 'here') {
    mark.set(isSomebodys ? 'here' : null);
  }
}

/** Called when there is no database file. If there was a journal, its loss is remembered, also across restarts, until the user knows. */
export function handleMissingDatabase(): void {
  if (mark.get() === 'here') {
    mark.set('lost');
  }
}

/** True if the browser has deleted the journal and the user hasn't confirmed the message about it yet. */
export const isJournalLost = (): boolean => mark.get() === 'lost';

export const forgetLostJournal = (): void => mark.set(null);
