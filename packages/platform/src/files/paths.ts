/** The folders that are always there, as on a phone. */
export const documents = '/documents';
export const caches = '/caches';
export const temporary = '/temporary';

/** Accepts paths that begin with "file://" or end with a slash. */
export function cleanPath(path: string): string {
  const clean = path.replace(/^file:\/\//, '').replace(/\/+$/, '');
  if (!/^(\/[^/]+)+$/.test(clean)) {
    throw new Error(`"${path}" is no path of a file`);
  }
  return clean;
}

export const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));
export const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The paths of everything in a folder, at any depth: "0" is the character after "/". */
export const inside = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, true, true);
