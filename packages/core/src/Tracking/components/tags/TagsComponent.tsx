/*
 * Offers the predefined tags, the user's own tags and a chip that opens the editor for the latter.
 * Whether the chips are enabled, which are selected and how far they are scrolled comes from the
 * store, while the list of own tags is read from the database during rendering. The same chips go
 * into either a sideways band or a grid. Only the visibility of the editor is local state.
 */
import { getActiveCustomTagsForTrackingType, getTagFromKey } from '@kelvo/database';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { Layer } from '../../../UI/modals';
import { TrackingTags } from '../../model/predefinedTags';
import { updateTagComponentScrollPositionActionCreator } from '../../trackingActions';
import { getDidTrackForTrackingType, getTagComponentScrollPosition, getTrackingData } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';
import { AddTagView } from './AddTagView';
import { Chip } from './Chip';
import { HorizontalContainer, VerticalContainer } from './TagContainers';
import { TagCell } from './TagCell';

interface TagsComponentProps {
  trackingType: string;
  /** Tags can be selected before there is an answer. */
  forceUnlocked?: boolean;
  /** Shows the tags in a band that scrolls sideways, instead of a grid. */
  horizontalLayout?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tags that describe an answer. As long as there is no answer, the tags are disabled but stay selected. */
export function TagsComponent({ trackingType, forceUnlocked = false, horizontalLayout = false, style }: TagsComponentProps) {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const [isAddingTag, setAddingTag] = useState(false);
  const isEnabled = useSelector(({ tracking }: WithTracking) => getDidTrackForTrackingType(tracking.unsavedTracking, trackingType));
  // Kept in the store for each type, so that the position outlives this component.
  const offset = useSelector(({ tracking }: WithTracking) =>
    getTagComponentScrollPosition(tracking.tagComponentsScrollPositions, trackingType),
  );
  const selected = useSelector(({ tracking }: WithTracking) => getTrackingData(trackingType, tracking.unsavedTracking)?.tagsArray);

  // Nothing here subscribes to the database. Changes made in `AddTagView` show up because closing
  // it sets state, which renders this component and reads the tags again.
  const offered = [...TrackingTags.trackingTagsFrom(trackingType), ...getActiveCustomTagsForTrackingType(trackingType)];
  // A deleted tag that the entry still has needs a chip, too: otherwise, the user couldn't deselect it.
  const deleted = selected?.filter((key) => !offered.some((tag) => tag.getBackendKey() === key)) ?? [];
  // If the entry has the keys `a` and `b` and only `a` is offered, a chip for `b` follows after
  // the offered ones.
  const tags = [...offered, ...deleted.map((key) => getTagFromKey(key, trackingType))];
  // Both containers take these props, and the chips use the same `isEnabled`, so that scrolling
  // and selecting are locked and unlocked together.
  const shared = {
    isEnabled: isEnabled || forceUnlocked,
    updateScrollPosition: (position: number) => {
      dispatch(updateTagComponentScrollPositionActionCreator(trackingType, position));
    },
  };
  const close = () => {
    setAddingTag(false);
  };
  // The index is good enough as a key, because a `TagCell` keeps no state that could end up at
  // another tag. The chip that opens the editor has a key of its own and stays last.
  const chips = [
    ...tags.map((tag, index) => <TagCell key={index} tag={tag} trackingType={trackingType} disabled={!shared.isEnabled} />),
    <Chip
      key="add"
      testID="tracking.add.tag"
      label={formatMessage({ id: 'addtracking.tags.addEditCustomTag' })}
      disabled={!shared.isEnabled}
      onPress={() => {
        setAddingTag(true);
      }}
    />,
  ];
  return (
    <View style={style}>
      {horizontalLayout ? (
        <HorizontalContainer {...shared} xScrollPosition={offset}>
          {chips}
        </HorizontalContainer>
      ) : (
        <VerticalContainer {...shared} yScrollPosition={offset}>
          {chips}
        </VerticalContainer>
      )}
      <Layer isVisible={isAddingTag} animationType="slide" label={formatMessage({ id: 'addtracking.tags.customTags' })}>
        <AddTagView trackingType={trackingType} onClosePress={close} />
      </Layer>
    </View>
  );
}
