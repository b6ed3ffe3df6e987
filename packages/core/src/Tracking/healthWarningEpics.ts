/*
 * Turns successful saves into health warnings. Each epic waits for the success action, applies its
 * own check to the saved entries and, if it holds, enqueues its warning. As the checks are
 * independent, one save can enqueue several warnings.
 */
import { type TrackingData } from '@kelvo/database';
import { filter, map } from 'rxjs';

import { type AppEpic, on } from '../Effects';
import { isBloodInStool, isExtremePain, isLiquidStoolTwoDays, isVomitingThreeDays } from './model/healthWarnings';
import { enqueueTrackingWarningActionCreator, saveTrackingDataSuccessActionCreator } from './trackingActions';
import { type TrackingWarningTypes } from './trackingTypes';

/** Looks at what was saved and at what is stored around it. */
const warnOf =
  (warning: TrackingWarningTypes, applies: (saved: readonly TrackingData[]) => boolean): AppEpic =>
  (actions) =>
    actions.pipe(
      on(saveTrackingDataSuccessActionCreator),
      filter(({ trackingDataToPost }) => applies(trackingDataToPost)),
      map(() => enqueueTrackingWarningActionCreator(warning)),
    );

const trackingBloodInStoolWarningsEpic = warnOf('BLOOD_IN_STOOL', isBloodInStool);
const trackingLiquidStoolWarningEpic = warnOf('LIQUID_STOOL', isLiquidStoolTwoDays);
const trackingExtremePainWarningEpic = warnOf('EXTREME_PAIN', isExtremePain);
const trackingVomitingWarningEpic = warnOf('VOMITING', isVomitingThreeDays);

/**
 * The epics above are not exported, so one that is missing from this list would never run.
 */
export const healthWarningEpics: readonly AppEpic[] = [
  trackingBloodInStoolWarningsEpic,
  trackingLiquidStoolWarningEpic,
  trackingExtremePainWarningEpic,
  trackingVomitingWarningEpic,
];
