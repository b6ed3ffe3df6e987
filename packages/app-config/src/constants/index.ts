import { documents } from '@kelvo/platform/files';

export * from './apiConfig';
export * from './layout';
export * from './links';
export * from './storeKeys';
export * from './vocabulary';

/** Downloaded program media lie here, in a folder for each program. */
export const programFilesPath = `${documents}/programFiles/`;
