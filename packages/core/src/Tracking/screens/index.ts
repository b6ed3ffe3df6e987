// The screens that the navigators load lazily, when one of them is first shown.
export { TrackingDeepLinkScreen } from './TrackingDeepLinkScreen';
export { TrackingModal } from './TrackingModal';
