import { type AnswerColour, trackingKindOf } from '@kelvo/database/kinds';
import { getTheme } from '@kelvo/theme';

/** The colour of an answer. `position` is the position of its slider, counted from 1. */
export function colorOfAnswer(colour: AnswerColour | null | undefined, position: number): string | undefined {
  const { blue, trafficLightColorScale, trafficLightColorScaleStool } = getTheme().colors;
  if (colour === 'stool') {
    return trafficLightColorScaleStool[position];
  }
  return colour === 'trafficLight' ? trafficLightColorScale[position - 1] : blue;
}

/** The colour of the icon and of the slider's thumb: grey until there is an answer. */
export const getTintColor = (trackingType: string, position: number): string =>
  (position > 0 && colorOfAnswer(trackingKindOf(trackingType)?.editorColour, position)) || getTheme().colors.mediumGrey;
