import { localDatabase } from '../localDatabase';
import { type Stored } from '../recordTypes';
import { UserSetting } from './appRecords';

/** The first record counts, should there be several. */
export function getUserSettings(): Stored<'UserSetting'> {
  return localDatabase.objects('UserSetting')[0] ?? localDatabase.write(() => localDatabase.create('UserSetting', new UserSetting()));
}

export function setUserLanguage(language: string): void {
  localDatabase.write(() => {
    const [stored = localDatabase.create('UserSetting', new UserSetting())] = localDatabase.objects('UserSetting');
    stored.language = language;
  });
}
