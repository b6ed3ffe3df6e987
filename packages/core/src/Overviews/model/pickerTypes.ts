/*
 * Builds the list of types that the picker of the week and the month offers, and finds the active
 * and inactive icon of each. The two derived views, bowel movements and the shared one of
 * heartburn and reflux, get their icons here; other types are passed on to the icon functions of
 * Tracking.
 */
import { trackingTypesActiveOrdered } from '@kelvo/database';

import { type PickerIconName } from '../../Images/Tracking';
import { iconOverviewPickerActiveFromTrackingType, iconOverviewPickerInactiveFromTrackingType } from '../../Tracking';
import { BowelMovementsOverviewTracking, type OverviewTrackingType } from '../overviewsTypes';

/** Undefined for heartburn and reflux, which are shown together. */
export function iconOverviewPickerActiveFromOverviewTrackingType(type: string): PickerIconName | undefined {
  if (type === BowelMovementsOverviewTracking) {
    return 'iCNOverviewBowelMvmtActive';
  }
  return type === 'heartburnAndRefluxOverview' ? 'iCNOverviewHeartburnRefluxActive' : iconOverviewPickerActiveFromTrackingType(type);
}

export function iconOverviewPickerInactiveFromOverviewTrackingType(type: string): PickerIconName | undefined {
  if (type === BowelMovementsOverviewTracking) {
    return 'iCNOverviewBowelMvmtInactive';
  }
  return type === 'heartburnAndRefluxOverview' ? 'iCNOverviewHeartburnRefluxInactive' : iconOverviewPickerInactiveFromTrackingType(type);
}

/** The types that the picker offers: those of the active categories, each followed by the views that are derived from it. */
export function overviewTrackingTypesActiveOrdered(overview: 'weekly' | 'monthly', programType: string): OverviewTrackingType[] {
  const types = trackingTypesActiveOrdered(overview, programType);
  // Decides which type the shared view follows, so that it is offered once. Active `heartburn` and
  // `reflux` give `heartburn`, `heartburnAndRefluxOverview`, `reflux`. If neither is active,
  // `reflux` matches nothing below and the view is left out.
  const heartburnOrReflux = types.includes('heartburn') ? 'heartburn' : 'reflux';
  return types.flatMap((type): OverviewTrackingType[] => {
    if (type === 'stool') {
      return [type, BowelMovementsOverviewTracking];
    }
    return type === heartburnOrReflux ? [type, 'heartburnAndRefluxOverview'] : [type];
  });
}
