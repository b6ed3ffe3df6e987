export { chatBelongings } from './chatBelongings';
export { useChatContext } from './ChatContext';
export { ChatProvider } from './ChatProvider';
