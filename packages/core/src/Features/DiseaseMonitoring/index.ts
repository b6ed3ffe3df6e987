export { useCheckForDMDeadline } from './hooks/useCheckForDMDeadline';
export { useUnreadResult } from './hooks/useUnreadResult';
export { UNREAD_RESULT } from './model/unreadResult';
