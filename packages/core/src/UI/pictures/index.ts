export { CachedImage, type CachedImageProps } from './CachedImage';
export { EncryptedImage, type EncryptedImageProps } from './EncryptedImage';
export { cachedImage, getCachedImagePathFromUri } from './imageCache';
export { isValidURL } from './isValidURL';
export { resizedCloudinaryImage } from './resizedCloudinaryImage';
export { ServerImage } from './ServerImage';
export { showImagePickerOptions } from './showImagePickerOptions';
export { useFileUrl } from './useFileUrl';
export { useImageCache } from './useImageCache';
