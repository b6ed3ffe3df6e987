import { screenSize, windowSize } from '@kelvo/platform/window';

/** Measured at each call: the screen may have been turned. */
export const isSmallScreen = (): boolean => screenSize().width <= 364;
/** Beside a text that can't wait. An iPhone SE is wide enough for both, but too low. */
export const hasRoomForPicture = (): boolean => !isSmallScreen() && screenSize().height >= 750;
export const CARD_MAX_WIDTH = Math.min(windowSize().width - 56, 323);
export const CARD_HORIZONTAL_IMAGE_SIZE = 98;
