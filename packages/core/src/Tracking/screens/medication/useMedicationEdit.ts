/*
 * Gives a component the medication entries of the unsaved edit, together with functions that
 * change them. `choose`, `add`, `addEntry` and `remove` build a new list from the entries now in
 * the store and pass it to `replace`, which dispatches the entries first and then the expanded
 * state of their cells. `change` dispatches the entries too but leaves the cells alone. The
 * component sees the result through the selector.
 */
import { type Medication, type TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { useMemo } from 'react';
import { useSelector, useStore } from 'react-redux';

import { updateMedicationCellsExpandedState, updateTrackingArrayWithMedications } from '../../model/medicationEntries';
import {
  collapseRecentlyUsedMedicationActionCreator,
  initMedicationCellsExpandedStateActionCreator,
  updateMedicationCellsExpandedStateActionCreator,
  updateTrackingDataMedicationsActionCreator,
} from '../../trackingActions';
import { getMedicationTrackingData, getTimestampTracking } from '../../trackingSelectors';
import { type FoundMedication, type WithTracking } from '../../trackingTypes';

export type ChosenMedication = FoundMedication | Medication;

/** The medications of the edit, and functions that change them. These use the latest state, because server responses may arrive late. */
export function useMedicationEdit() {
  const store = useStore<WithTracking>();
  const unsavedTracking = useSelector(({ tracking }: WithTracking) => tracking.unsavedTracking);
  // The functions depend on the store alone, so they keep their identity between renders. That is
  // why they read the state when called and don't use `unsavedTracking` from the render.
  const actions = useMemo(() => {
    const edit = () => store.getState().tracking;
    const present = () => getMedicationTrackingData(edit().unsavedTracking);
    const time = () => getTimestampTracking(edit().unsavedTracking) ?? now();

    /** `opensFirst` expands the cell of an edit's first medication, so that the user can type the amount at once. */
    const replace = (entries: readonly TrackingData[], opensFirst: boolean) => {
      // These are the cells from before the change. If there are none, nothing can be carried
      // over, so the state is initialised instead of updated.
      const cells = edit().medicationCellsExpandedState;
      store.dispatch(updateTrackingDataMedicationsActionCreator(entries));
      store.dispatch(
        cells.length === 0
          ? initMedicationCellsExpandedStateActionCreator(opensFirst)
          : updateMedicationCellsExpandedStateActionCreator(updateMedicationCellsExpandedState(entries, cells)),
      );
    };
    const replaceByChoice = (entries: readonly TrackingData[]) => {
      replace(entries, true);
      store.dispatch(collapseRecentlyUsedMedicationActionCreator());
    };
    return {
      /** Replaces all medications. Those that stay selected keep their amounts. */
      choose(medications: readonly ChosenMedication[]) {
        replaceByChoice(updateTrackingArrayWithMedications(medications, present(), time()));
      },
      add(medication: ChosenMedication) {
        const entries = present();
        // Only the one medication is passed, so the result can't stand for the whole edit. Entries
        // already present are filtered out by identity: with [A], a result of [B] gives [A, B],
        // and a result of [A] leaves [A].
        const added = updateTrackingArrayWithMedications([medication], entries, time()).filter((entry) => !entries.includes(entry));
        replaceByChoice([...entries, ...added]);
      },
      /** Adds the entry itself to the edit, not a copy. */
      addEntry(entry: TrackingData) {
        replace([...present(), Object.assign(entry, { didTrack: true, timestamptracking: time() })], false);
      },
      // Compares by identity, so a copy of an entry removes nothing.
      remove(entry: TrackingData) {
        replace(
          present().filter((other) => other !== entry),
          false,
        );
      },
      change(entry: TrackingData, changes: Pick<Partial<TrackingData>, 'value' | 'medicationUnit'>) {
        const entries = present();
        // A late call may concern an entry that has been removed meanwhile. It is ignored and the
        // entry stays unaltered.
        if (entries.includes(entry)) {
          Object.assign(entry, changes);
          store.dispatch(updateTrackingDataMedicationsActionCreator(entries));
        }
      },
    };
  }, [store]);
  return { entries: getMedicationTrackingData(unsavedTracking), ...actions };
}
