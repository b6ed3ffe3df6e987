/** The folders that are always there, as on a phone. */
export const documents = '/documents';
export const caches = '/caches';
export const temporary = '/temporary';

/** Paths may come as "file://…" and with a slash at the end. */
export function cleanPath(path: string): string {
  const clean = path.replace(/^file:\/\//, '').replace(/\/+$/, '');
  if (!/^(\/[^/]+)+$/.test(clean)) {
    throw new Error(`"${path}" is no path of a file`);
  }
  return clean;
}

export const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));
export const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** What lies in a folder, at any depth: "0" is the character after "/". */
export const inside = (folder: string) => IDBKeyRange.bound(`${folder}/`, `${folder}0`, true, true);
