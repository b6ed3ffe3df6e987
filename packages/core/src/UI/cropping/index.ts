export { PhotoCropper } from './PhotoCropper';
