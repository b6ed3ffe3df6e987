export { installWindowFrame } from './frame';
export { followTextSize } from './textSize';
export { screenSize, windowSize, type Size } from './size';
