export { DownloadDrawing } from './DownloadDrawing';
export * from './deviceLabel';
export { ProfilePlaceholder } from './ProfilePlaceholder';
