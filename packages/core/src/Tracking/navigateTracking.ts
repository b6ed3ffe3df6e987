import { connectedApp } from '../Api';
import { getUnsavedTrackingDefaultValue } from './model/newEntries';
import { initTrackingActionCreator } from './trackingActions';

/** Begins a new entry, then opens the editor in the way of the caller. */
export function navigateTracking(navigate: () => void): void {
  connectedApp()?.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  navigate();
}
