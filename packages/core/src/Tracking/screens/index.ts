// What the navigators load when it is first shown.
export { TrackingEditorSwitch } from './TrackingEditorSwitch';
