import { documents } from '@kelvo/platform/files';

export const REALM_PATH = `${documents}/kelvo.realm`;
/** The encrypted copy, until it replaces the unencrypted file. */
export const conversionPath = `${REALM_PATH}.tmp`;
export const backupPrefix = `${REALM_PATH}.backup.`;
export const asidePrefix = `${REALM_PATH}.aside.`;

/** The name of the lock that a tab must own to use the database file. */
export const databaseLockName = 'database';

export const timeForFileName = (moment: Date): string => moment.toISOString().replaceAll(/[:.]/g, '-');
