export { FoodLetter } from './FoodLetter';
export { SliderThumb, SliderTrack } from './slider';
export { TrackingIcon, type TrackingIconName } from './TrackingIcon';
export { TrackingIconForPicker, type PickerIconName } from './TrackingIconForPicker';
