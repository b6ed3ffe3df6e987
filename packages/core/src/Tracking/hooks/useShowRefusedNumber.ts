/*
 * Leads the user to an invalid number that blocks saving: it selects the category of the first
 * refused entry, opens the entry's medication cell if needed, and then explains the problem in an
 * alert. State is read from the store at call time, so the returned function needs no re-render to
 * see new refusals.
 */
import { trackingCategoryTypeFrom } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { selectTrackingCategoryActionCreator, toggleMedicationCellActionCreator } from '../trackingActions';
import { getMedicationCellExpandedState, getRefusedNumbers } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

/** Returns a function that shows the first field whose invalid number blocks saving, and why. It returns false if there is none. */
export function useShowRefusedNumber(): () => boolean {
  const store = useStore<WithTracking>();
  const formatMessage = useFormatMessage();
  return useCallback(() => {
    const { tracking } = store.getState();
    const [refused] = getRefusedNumbers(tracking);
    if (!refused) {
      return false;
    }
    const { entry, text, problem } = refused;
    const isWeight = entry.trackingType === 'weight';
    store.dispatch(selectTrackingCategoryActionCreator(trackingCategoryTypeFrom(entry.trackingType)));
    // The action toggles, so it is dispatched only for a closed cell; sent for an open one, it
    // would hide the very field to be shown.
    if (!isWeight && !getMedicationCellExpandedState(tracking.medicationCellsExpandedState, entry.realmIdString)) {
      store.dispatch(toggleMedicationCellActionCreator(entry.realmIdString));
    }
    const name = isWeight ? formatMessage({ id: '_common.bodyweight' }) : (entry.getMedicationName() ?? '');
    alert(
      formatMessage({ id: 'tracking.save.refused' }),
      formatMessage({ id: 'tracking.save.refused.text' }, { name, text: text.trim(), problem: formatMessage({ id: problem }) }),
    );
    return true;
  }, [store, formatMessage]);
}
