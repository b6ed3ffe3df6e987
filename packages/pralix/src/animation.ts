import { Platform } from 'react-native';

/** Browsers have no native animation driver. */
export const useNativeDriver = Platform.OS !== 'web';
