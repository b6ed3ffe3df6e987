export { FoodLetter } from './FoodLetter';
export { FavouritesEmptyState, RecentlyUsedEmptyState, ReorderingIllustration } from './illustrations';
export { DragHandle, ReorderingIcon, TrackedIndicator } from './marks';
export { SliderThumb, SliderTrack } from './slider';
export { TrackingIcon, type TrackingIconName } from './TrackingIcon';
export { TrackingIconForPicker, type PickerIconName, type PickerSubject } from './TrackingIconForPicker';
