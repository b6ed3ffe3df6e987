import { endHandover, localDatabase, takeOverJournal } from '@kelvo/database';
import { removeFormerPhotos } from '@kelvo/database/photos';

import { connectedApp } from '../Api';
import { userChanged } from '../Effects';
import { type ServerMetadata } from './accountTypes';
import { forgetSavedProfile } from './savedProfile';

/**
 * To be awaited once it is known who has signed in, before anything is shown, sent or downloaded: if the device still holds
 * somebody else's journal, that one leaves. What is cut off on the way is finished by the next call.
 */
export async function openJournalOf({ username }: ServerMetadata): Promise<void> {
  const app = connectedApp();
  const changedFields = username && takeOverJournal(username, app?.getState().accountInfo.changedFields);
  if (!changedFields) {
    return;
  }
  await localDatabase.flush(); // the rest must not go before the records
  app?.dispatch(userChanged(changedFields));
  await Promise.all([app?.saveState(), forgetSavedProfile(), removeFormerPhotos()]);
  endHandover(username);
}
