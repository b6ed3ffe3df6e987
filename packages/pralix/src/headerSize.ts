import { windowSize } from '@kelvo/platform/window';
import { StatusBar } from 'react-native';

/** The smaller part of the window when it is cut at the golden section. Measured once: a rotation doesn't change it. */
export const MAX_HEADER_HEIGHT = windowSize().height * 0.3819660112501052;
/** Some phones, and the browser, have no status bar of their own. */
const MIN_HEADER_HEIGHT = StatusBar.currentHeight;
export const HEADER_DELTA = MAX_HEADER_HEIGHT - (MIN_HEADER_HEIGHT ?? 0);
