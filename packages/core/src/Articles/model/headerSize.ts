import { MAX_HEADER_HEIGHT } from '@kelvo/pralix';
import { StatusBar } from 'react-native';

export { MAX_HEADER_HEIGHT };

/** How far a page scrolls until its cover is white. */
export const HEADER_DELTA = MAX_HEADER_HEIGHT - (StatusBar.currentHeight ?? 20);
