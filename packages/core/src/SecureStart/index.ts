export { lazyScreen, lazyScreens } from './lazyScreen';
export { LoadingScreen } from './LoadingScreen';
export { Logo } from './Logo';
export { secureApp } from './SecureApp';
export { configureUpdateChannel, updateChannel } from './updateChannel';
export { useMandatoryUpdate } from './useMandatoryUpdate';
