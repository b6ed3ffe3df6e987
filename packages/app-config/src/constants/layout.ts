import { screenSize, windowSize } from '@kelvo/platform/window';

/** Measured at each call, because the device may have been rotated. */
export const isSmallScreen = (): boolean => screenSize().width <= 364;
/** Whether a picture fits on the screen together with an important text. An iPhone SE is wide enough for both, but not high enough. */
export const hasRoomForPicture = (): boolean => !isSmallScreen() && screenSize().height >= 750;
export const CARD_MAX_WIDTH = Math.min(windowSize().width - 56, 323);
export const CARD_HORIZONTAL_IMAGE_SIZE = 98;
