export { connectChat } from './connectChat';
export { type ChatMessage, type ChatRoom, type ChatSettings, type ChatState, type InboxItem, type SupportChat } from './types';
