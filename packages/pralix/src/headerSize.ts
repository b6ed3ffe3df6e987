import { windowSize } from '@kelvo/platform/window';
import { StatusBar } from 'react-native';

/** 38 % of the window's height, the smaller part of the golden ratio. Measured once, so it isn't updated when the device is rotated. */
export const MAX_HEADER_HEIGHT = windowSize().height * 0.3819660112501052;
/** `undefined` in the browser and on some phones, where the height of the status bar is unknown. */
const MIN_HEADER_HEIGHT = StatusBar.currentHeight;
export const HEADER_DELTA = MAX_HEADER_HEIGHT - (MIN_HEADER_HEIGHT ?? 0);
