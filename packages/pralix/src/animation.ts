import { Platform } from 'react-native';

/** The browser has no animation thread of its own to hand a movement to. */
export const useNativeDriver = Platform.OS !== 'web';
