/*
 * Renders a multiline answer field whose text lives in the store and not in the component. Each
 * edit is dispatched as an update of the unsaved tracking, and the selector brings the result back
 * as the field's value. Focus and blur write to the store as well, so focusing an untouched field
 * records an empty text.
 */
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { TextInput } from '../../UI/forms';
import { TrackingSliderTextArray } from '../model/sliderTexts';
import { isTypedLineBreak } from '../model/typedLineBreak';
import { updateTrackingDataFreeTextActionCreator } from '../trackingActions';
import { getTrackingData } from '../trackingSelectors';
import { type WithTracking } from '../trackingTypes';

/** Enter closes the keyboard. */
export function TrackingFreeTextComponent({ trackingType }: { trackingType: string }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const field = useRef<PlatformTextInput>(null);
  const text = useSelector(({ tracking }: WithTracking) => getTrackingData(trackingType, tracking.unsavedTracking)?.text);
  const question = formatMessage(TrackingSliderTextArray.trackingQuestionString(trackingType));

  const update = (next?: string) => {
    dispatch(updateTrackingDataFreeTextActionCreator(trackingType, next));
  };
  return (
    <TextInput
      ref={field}
      multiline
      testID="tracking-free-textfield"
      accessibilityLabel={question}
      placeholder={question}
      placeholderTextColor={colors.mediumGrey}
      returnKeyType="done"
      value={text ?? ''}
      onFocus={() => {
        update(text ?? '');
      }}
      onBlur={() => {
        // Leaving the field turns an empty text into `undefined`, while a text such as "ok" is
        // written back unchanged.
        update(text || undefined);
      }}
      onChangeText={(next) => {
        // The text with the line break is dropped, not dispatched: the store keeps the previous
        // text, and the blur handler then writes that one.
        if (isTypedLineBreak(text ?? '', next)) {
          field.current?.blur();
        } else {
          update(next);
        }
      }}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minHeight: 120,
    marginBottom: 0,
    borderWidth: 0,
    borderRadius: 8,
    backgroundColor: '#f7f7f7',
    textAlignVertical: 'top',
  },
});
