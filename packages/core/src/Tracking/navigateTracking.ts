import { connectedApp } from '../Api';
import { getUnsavedTrackingDefaultValue } from './model/newEntries';
import { initTrackingActionCreator } from './trackingActions';

/** Puts new empty entries into the store, then calls `navigate` to open the editor. */
export function navigateTracking(navigate: () => void): void {
  connectedApp()?.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  navigate();
}
