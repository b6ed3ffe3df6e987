/*
 * Reads and changes the user's settings record in the local database, creating it on first use.
 */
import { localDatabase } from '../localDatabase';
import { type Stored } from '../recordTypes';
import { UserSetting } from './appRecords';

/** Uses the first record if there are several. */
export function getUserSettings(): Stored<'UserSetting'> {
  return localDatabase.objects('UserSetting')[0] ?? localDatabase.write(() => localDatabase.create('UserSetting', new UserSetting()));
}

export function setUserLanguage(language: string): void {
  localDatabase.write(() => {
    // The default applies when the list is empty, so the language is stored even without earlier
    // settings.
    const [stored = localDatabase.create('UserSetting', new UserSetting())] = localDatabase.objects('UserSetting');
    stored.language = language;
  });
}
