import { type ChatMessage } from '@kelvo/platform/chat';

/** For a message that the app can't show, this is its type in parentheses. */
export const messageText = ({ type, text }: ChatMessage): string => (type === 'text' ? text : `(${type})`);
