import { documents } from '@kelvo/platform/files';

export const REALM_PATH = `${documents}/kelvo.realm`;
/** The encrypted copy on its way to take the place of an unencrypted file. */
export const conversionPath = `${REALM_PATH}.tmp`;
export const backupPrefix = `${REALM_PATH}.backup.`;
export const asidePrefix = `${REALM_PATH}.aside.`;

/** Whoever works with the database file says so under this name. */
export const ownerName = 'database';

export const timeForFileName = (moment: Date): string => moment.toISOString().replaceAll(/[:.]/g, '-');
