import { type ServerMetadata } from '../Api';

type ChangeUser = (username: string | null | undefined) => Promise<void>;

let changeUser: ChangeUser | undefined;

/** The store does it, because it knows what each feature keeps for its user. */
export function setUserChange(change: ChangeUser): void {
  changeUser = change;
}

/**
 * To be awaited once it is known who has signed in, before anything is shown, sent or downloaded: if the device still holds
 * somebody else's journal, that one leaves. What is cut off on the way is finished by the next call.
 */
export async function openJournalOf({ username }: ServerMetadata): Promise<void> {
  if (!changeUser) {
    throw new Error('There is no store that could change the user');
  }
  await changeUser(username);
}
