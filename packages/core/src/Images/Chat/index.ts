export { ChatInitialImage } from './ChatInitialImage';
export { SendIcon, SentCheckMark, KelvoAvatar } from './marks';
export { ChatOverlayPattern, ChatPersonOne, ChatPersonThree, ChatPersonTwo } from './team';
