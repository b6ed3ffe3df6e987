import { type MessageDescriptor, type TrackingData, trackingIconFrom, type TrackingTypeIcon } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';

import { getSliderValue, TrackingSliderTextArray } from '../../Tracking';

/** Their answers lead from well to unwell. */
const trafficLightTypes: ReadonlySet<string> = new Set(['bloating', 'headache', 'mood', 'otherPain', 'pain', 'stress']);

function colorOf(type: string, position: number | undefined): string {
  const { blue, trafficLightColorScale, trafficLightColorScaleStool } = getTheme().colors;
  if (position === undefined) {
    return blue;
  }
  const color =
    type === 'stool' ? trafficLightColorScaleStool[position] : trafficLightTypes.has(type) && trafficLightColorScale[position - 1];
  return color || blue;
}

/** How an entry from a slider is shown. A value that the slider doesn't have has no text. */
export function getSliderAnswer({ trackingType, value }: Pick<TrackingData, 'trackingType' | 'value'>): {
  text: MessageDescriptor | undefined;
  icon: TrackingTypeIcon | undefined;
  color: string;
} {
  const texts = TrackingSliderTextArray.trackingTextArrayFromTrackingType(trackingType);
  const position = getSliderValue(texts.length, value);
  return {
    text: position === undefined ? undefined : texts[position - 1],
    icon: trackingIconFrom(trackingType, position),
    color: colorOf(trackingType, position),
  };
}
