import { documents } from '@kelvo/platform/files';

export * from './apiConfig';
export * from './layout';
export * from './links';
export * from './storeKeys';
export * from './vocabulary';

/** The folder for downloaded program media. Each program has a subfolder. */
export const programFilesPath = `${documents}/programFiles/`;
