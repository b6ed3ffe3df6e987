import { type ServerMetadata } from '../Api';

type ChangeUser = (username: string | null | undefined) => Promise<void>;

let changeUser: ChangeUser | undefined;

/** Sets the function that `openJournalOf` calls. It comes from the store, which knows what data each feature keeps for its user. */
export function setUserChange(change: ChangeUser): void {
  changeUser = change;
}

/**
 * Await this as soon as it is known who has signed in, before anything is shown, uploaded or downloaded. If the device still holds another
 * user's journal, this removes it first. An interrupted removal is completed by the next call.
 */
export async function openJournalOf({ username }: ServerMetadata): Promise<void> {
  if (!changeUser) {
    throw new Error('There is no store that could change the user');
  }
  await changeUser(username);
}
