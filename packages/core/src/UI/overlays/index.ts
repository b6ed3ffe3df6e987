export { BaseAnimation } from './BaseAnimation';
export { BaseAnimationCheck } from './BaseAnimationCheck';
export { hexToRgb } from './hexToRgb';
export { LoadingAnimation } from './LoadingAnimation';
export { LoadingOverlay, type LoadingOverlayProps } from './LoadingOverlay';
export { LottieAnimation, type LottieAnimationProps } from './LottieAnimation';
export { OfflineWarning, type OfflineWarningProps } from './OfflineWarning';
export { StatusOverlay, type StatusOverlayProps } from './StatusOverlay';
