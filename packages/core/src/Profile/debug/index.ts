/** Tools for testers and staff, fetched when one of them comes. */
export { DebugNotificationsScreen } from './DebugNotificationsScreen';
export { DebugOptionsScreen } from './DebugOptionsScreen';
