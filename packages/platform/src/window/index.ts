export { installWindowFrame } from './frame';
export { onWindowSize, screenSize, windowSize, type Size } from './size';
