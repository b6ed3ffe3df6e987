export { DownloadDrawing } from './DownloadDrawing';
export { ProfilePlaceholder } from './ProfilePlaceholder';
