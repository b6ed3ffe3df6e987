import { isDatabaseOpen, localDatabase } from '../localDatabase';

/** Runs synchronously, so that it also works while the page is closing. An empty text removes the stored one. */
export function keepUnsavedText(form: string, text: string): void {
  if (!isDatabaseOpen()) {
    return; // another tab has taken over the database, including the text kept here
  }
  const kept = localDatabase.objectForPrimaryKey('UnsavedText', form);
  if (text.trim()) {
    localDatabase.write(() => localDatabase.create('UnsavedText', { form, text }, 'all'));
  } else if (kept) {
    localDatabase.write(() => localDatabase.delete(kept));
  }
}

/** Returns the text kept for a form and removes it from the database: from now on, only the form holds it. */
export function takeUnsavedText(form: string): string {
  const text = isDatabaseOpen() ? localDatabase.objectForPrimaryKey('UnsavedText', form)?.text : undefined;
  keepUnsavedText(form, '');
  return text ?? '';
}

export const forgetUnsavedTexts = (): void => localDatabase.write(() => localDatabase.deleteAll('UnsavedText'));
