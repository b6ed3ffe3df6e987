export { ChatInitialImage } from './ChatInitialImage';
export { SendIcon, SentIcon, KelvoAvatar } from './marks';
export { ChatOverlayPattern, ChatPersonOne, ChatPersonThree, ChatPersonTwo } from './team';
