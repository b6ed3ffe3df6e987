import { useContext } from 'react';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** The space that notches and system bars take at each edge. 0 without a provider, as in unit tests. */
export const useInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? none;
