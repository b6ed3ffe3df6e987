export { ChatInitialImage } from './ChatInitialImage';
export { AtomButtonCircle, AtomIconSent, IluKelvoLogo } from './marks';
export { ChatOverlayPattern, ChatPersonOne, ChatPersonThree, ChatPersonTwo } from './team';
