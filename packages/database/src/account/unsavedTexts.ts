import { isDatabaseOpen, localDatabase } from '../localDatabase';

/** It waits for nothing, so a closing page can do it. An empty text leaves nothing. */
export function keepUnsavedText(form: string, text: string): void {
  if (!isDatabaseOpen()) {
    return; // another window has it now, and what was written with it
  }
  const kept = localDatabase.objectForPrimaryKey('UnsavedText', form);
  if (text.trim()) {
    localDatabase.write(() => localDatabase.create('UnsavedText', { form, text }, 'all'));
  } else if (kept) {
    localDatabase.write(() => localDatabase.delete(kept));
  }
}

/** For the form that goes on with it: from now on it has the text, and nobody else. */
export function takeUnsavedText(form: string): string {
  const text = isDatabaseOpen() ? localDatabase.objectForPrimaryKey('UnsavedText', form)?.text : undefined;
  keepUnsavedText(form, '');
  return text ?? '';
}

export const forgetUnsavedTexts = (): void => localDatabase.write(() => localDatabase.deleteAll('UnsavedText'));
