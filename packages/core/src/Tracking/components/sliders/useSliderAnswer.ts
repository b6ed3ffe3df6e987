/*
 * Connects a slider to the unsaved entry of a tracking type. While the thumb moves, its position
 * lives in local state; on release, it is dispatched to the store, and the position is read from
 * there again.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { type SliderProps } from '../../../UI/controls';
import { TrackingSliderTextArray } from '../../model/sliderTexts';
import { getSliderValue } from '../../model/sliderValues';
import { updateTrackingDataSliderActionCreator } from '../../trackingActions';
import { getTrackingData } from '../../trackingSelectors';
import { type WithTracking } from '../../trackingTypes';

interface SliderAnswer {
  /** Counted from 1; 0 without an answer. It follows the slider's thumb, while the entry only changes when the thumb is released. */
  position: number;
  /** The answer at this position, or the question. */
  text: string;
  slider: Pick<SliderProps, 'value' | 'maximum' | 'label' | 'valueText' | 'onChange' | 'onRelease'>;
}

export function useSliderAnswer(trackingType: string): SliderAnswer {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const answers = TrackingSliderTextArray.trackingTextArrayFromTrackingType(trackingType);
  const question = TrackingSliderTextArray.trackingQuestionString(trackingType);
  // Undefined except during a drag. It takes precedence over the stored value, even when it is 0.
  const [held, setHeld] = useState<number>();
  const stored = useSelector(({ tracking }: WithTracking) =>
    getSliderValue(answers.length, getTrackingData(trackingType, tracking.unsavedTracking)?.value),
  );

  const value = stored ?? 0;
  const position = held ?? value;
  // Without an answer, the lookup at index -1 finds nothing and the question is shown; position 1
  // shows `answers[0]`.
  const text = formatMessage(answers[position - 1] ?? question);
  return {
    position,
    text,
    slider: {
      value,
      maximum: answers.length,
      label: formatMessage(question),
      valueText: text,
      onChange: setHeld,
      onRelease: (released) => {
        // If this stayed set, it would hide every later change of the stored value.
        setHeld(undefined);
        dispatch(updateTrackingDataSliderActionCreator(trackingType, released, answers.length));
      },
    },
  };
}
