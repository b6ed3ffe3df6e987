import { type ChatMessage } from '@kelvo/platform/chat';

/** What the app can't show is named by its kind. */
export const messageText = ({ type, text }: ChatMessage): string => (type === 'text' ? text : `(${type})`);
