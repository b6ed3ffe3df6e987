import { type TrackingData, trackingIconFrom, type TrackingTypeIcon } from '@kelvo/database';
import { trackingKindOf } from '@kelvo/database/kinds';
import { getTheme } from '@kelvo/theme';

import { type MessageId } from '../../Language';
import { colorOfAnswer, getSliderValue, TrackingSliderTextArray } from '../../Tracking';

/** How to show an entry that was made with a slider. `text` is undefined for a value that the slider doesn't have. */
export function getSliderAnswer({ trackingType, value }: Pick<TrackingData, 'trackingType' | 'value'>): {
  text: { id: MessageId } | undefined;
  icon: TrackingTypeIcon | undefined;
  color: string;
} {
  const texts = TrackingSliderTextArray.trackingTextArrayFromTrackingType(trackingType);
  const position = getSliderValue(texts.length, value);
  const color = position === undefined ? undefined : colorOfAnswer(trackingKindOf(trackingType)?.journalColour, position);
  return {
    text: position === undefined ? undefined : texts[position - 1],
    icon: trackingIconFrom(trackingType, position),
    color: color ?? getTheme().colors.blue,
  };
}
