export {
  decryptBuffer,
  decryptFile,
  encryptBuffer,
  encryptFile,
  getEncryptedFilePath,
  isFileEncrypted,
  readEncryptedFile,
} from './fileEncryption';
export { getFileEncryptionKey, initializeFileEncryption } from './fileKey';
