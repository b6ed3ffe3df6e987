// What the navigators load when it is first shown.
export { TrackingDeepLinkScreen } from './TrackingDeepLinkScreen';
export { TrackingModal } from './TrackingModal';
