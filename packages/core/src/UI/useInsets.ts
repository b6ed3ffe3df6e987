import { useContext } from 'react';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/** What notches and system bars take of each edge; nothing where no provider is above, as in a screen's own test. */
export const useInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? none;
