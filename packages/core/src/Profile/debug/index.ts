/** Screens for testers and staff. This module is fetched when one of them is opened. */
export { DebugNotificationsScreen } from './DebugNotificationsScreen';
export { DebugOptionsScreen } from './DebugOptionsScreen';
