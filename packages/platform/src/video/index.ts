export { Video, type VideoHandle, type VideoProps } from './Video';
