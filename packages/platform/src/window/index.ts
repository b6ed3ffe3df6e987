export { installWindowFrame } from './frame';
export { followTextSize } from './textSize';
export { onWindowSize, screenSize, windowSize, type Size } from './size';
