import { useSelector } from 'react-redux';

import { type WithTracking } from '../../trackingTypes';
import { CategoryRow } from './CategoryRow';
import { DeleteEntries } from './DeleteEntries';

interface TrackingFooterComponentProps {
  programType: string;
  onSavePress: () => void;
  onPressReorderingIcon: () => void;
}

/** The row of categories or, when stored entries are edited, the delete button: such an edit can't switch to another category. */
export function TrackingFooterComponent({ programType, onSavePress, onPressReorderingIcon }: TrackingFooterComponentProps) {
  return useSelector(({ tracking }: WithTracking) => tracking.isEditionMode) ? (
    <DeleteEntries onSavePress={onSavePress} />
  ) : (
    <CategoryRow programType={programType} onPressReorderingIcon={onPressReorderingIcon} />
  );
}
