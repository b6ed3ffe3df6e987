import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../text';
import { Slider, type SliderProps } from './Slider';

const THUMB = 50;

interface ScaleSliderProps extends Pick<SliderProps, 'minimum' | 'maximum' | 'label' | 'disabled'> {
  value: number;
  /** While false, the thumb is grey and shows no value, because its position has no meaning yet. */
  isAnswered: boolean;
  /** Called with the value that the user has settled on. */
  onRelease: (value: number) => void;
}

/** A slider for questions. The thumb shows the value, and so does a bubble above it while a finger covers the thumb. */
export function ScaleSlider({ value, isAnswered, onRelease, ...slider }: ScaleSliderProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const [passed, setPassed] = useState<number>();
  const [isSliding, setSliding] = useState(false);
  const shown = passed ?? value;
  const says = isAnswered || isSliding;
  const text = says && <Text style={{ color: colors.white, fontFamily: fonts.semibold }}>{shown}</Text>;
  return (
    <Slider
      {...slider}
      testID="slider"
      value={shown}
      valueText={says ? undefined : formatMessage({ id: 'questionnaires.v3.question.unanswered' })}
      thumbSize={THUMB}
      onChange={setPassed}
      onSlide={(slides) => {
        setSliding(slides);
        if (!slides) {
          setPassed(undefined); // needed when the touch is cancelled, because `onRelease` is not called then
        }
      }}
      onRelease={(released) => {
        setPassed(undefined);
        onRelease(released);
      }}
      thumb={
        <>
          {isSliding && (
            <View testID="tooltip" style={[styles.bubble, { backgroundColor: colors.dusk }]}>
              {text}
            </View>
          )}
          <View testID="thumb" style={[styles.thumb, { backgroundColor: says ? colors.primaryDark : colors.grey }]}>
            {text}
          </View>
        </>
      }
    />
  );
}

const middle = { alignItems: 'center', justifyContent: 'center' } as const;
const styles = StyleSheet.create({
  thumb: { ...middle, width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
  bubble: { ...middle, position: 'absolute', bottom: THUMB + 8, width: THUMB, height: 36, borderRadius: 18 },
});
