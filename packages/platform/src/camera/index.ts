export { CameraView, type ScannedCode } from './CameraView';
export { type CodeKind } from './codeKinds';
export { camera, type CameraPermission } from './permission';
