import { useSelector } from 'react-redux';

import { type WithTracking } from '../../trackingTypes';
import { CategoryRow } from './CategoryRow';
import { DeleteEntries } from './DeleteEntries';

interface TrackingFooterComponentProps {
  programType: string;
  onSavePress: () => void;
  onPressReorderingIcon: () => void;
}

/** Leads to the other categories; of entries that exist already, only their own category is edited. */
export function TrackingFooterComponent({ programType, onSavePress, onPressReorderingIcon }: TrackingFooterComponentProps) {
  return useSelector(({ tracking }: WithTracking) => tracking.isEditionMode) ? (
    <DeleteEntries onSavePress={onSavePress} />
  ) : (
    <CategoryRow programType={programType} onPressReorderingIcon={onPressReorderingIcon} />
  );
}
