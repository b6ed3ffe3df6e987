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

export const trackingBloodInStoolWarningsEpic = warnOf('BLOOD_IN_STOOL', isBloodInStool);
export const trackingLiquidStoolWarningEpic = warnOf('LIQUID_STOOL', isLiquidStoolTwoDays);
export const trackingExtremePainWarningEpic = warnOf('EXTREME_PAIN', isExtremePain);
export const trackingVomitingWarningEpic = warnOf('VOMITING', isVomitingThreeDays);
