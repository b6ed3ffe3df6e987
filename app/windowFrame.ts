import { followTextSize, installWindowFrame } from '@kelvo/platform/window';

/** Must run before other modules are loaded, because some of them measure the window while they load. */
installWindowFrame();
followTextSize();
