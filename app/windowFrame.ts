import { followTextSize, installWindowFrame } from '@kelvo/platform/window';

/** Modules measure the window while they load. */
installWindowFrame();
followTextSize();
