/*
 * Connects one tag to the unsaved entry: it reads from the store whether the tag is selected and
 * dispatches an action when its chip is pressed.
 */
import { type CustomTag, type Tag } from '@kelvo/database';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { updateTrackingDataTagActionCreator } from '../../trackingActions';
import { isSelectedTag } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { Chip } from './Chip';

interface TagCellProps {
  tag: Tag | CustomTag;
  trackingType: string;
  disabled: boolean;
}

export function TagCell({ tag, trackingType, disabled }: TagCellProps) {
  const dispatch = useDispatch();
  // The selector and the action must use the same key, or a press would change a different tag
  // than the one shown as selected.
  const key = tag.getBackendKey();
  const isSelected = useSelector(({ tracking }: WithTracking) => isSelectedTag(trackingType, tracking.unsavedTracking, key));
  return (
    <Chip
      label={tag.getLocalizedName(useFormatMessage())}
      isSelected={isSelected}
      disabled={disabled}
      onPress={() => {
        dispatch(updateTrackingDataTagActionCreator(trackingType, key));
      }}
    />
  );
}
