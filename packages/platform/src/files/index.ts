export { DamagedFileError } from './content';
export { FileEnd, FileTakenError } from './fileEnd';
export { type Encoding, type FileInfo, files } from './files';
export { caches, documents, temporary } from './paths';
