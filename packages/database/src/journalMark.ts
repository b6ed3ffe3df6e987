import { outsideMark } from '@kelvo/platform/browserStore';

/** Tells a new user from one whose journal the browser has lost. */
const mark = outsideMark<'here' | 'lost'>('kelvo.journal');

/** Called with every change of whose journal this is, and when the database opens. */
export function markJournal(isSomebodys: boolean): void {
  if (isSomebodys || mark.get() === 'here') {
    mark.set(isSomebodys ? 'here' : null);
  }
}

/** There is no database. If there was one, the user has to hear of it, in a later run too. */
export function missDatabase(): void {
  if (mark.get() === 'here') {
    mark.set('lost');
  }
}

/** The browser has thrown the journal away, and nobody confirmed yet that he knows. */
export const isJournalLost = (): boolean => mark.get() === 'lost';

export const forgetLostJournal = (): void => mark.set(null);
