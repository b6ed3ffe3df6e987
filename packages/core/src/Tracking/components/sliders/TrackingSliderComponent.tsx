/*
 * Shows the answer for one tracking type as an icon and a text above a slider. `useSliderAnswer`
 * supplies the position, the text and most of the slider's props, and the icon and the tint are
 * derived from the same position. All of them therefore change together while the thumb moves, and
 * the component needs no state of its own.
 */
import { trackingIconFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { SliderThumb, SliderTrack, TrackingIcon } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { Slider } from '../../../UI/controls';
import { Text } from '../../../UI/text';
import { TrackingSliderTextArray } from '../../model/sliderTexts';
import { getTintColor } from './sliderColors';
import { useSliderAnswer } from './useSliderAnswer';

/**
 * Handed to the track, the thumb and the slider, which must agree on the size.
 */
const THUMB = 32;

export function TrackingSliderComponent({ trackingType }: { trackingType: string }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { position, text, slider } = useSliderAnswer(trackingType);
  const info = TrackingSliderTextArray.getTrackingTypeQuestionInfoText(trackingType);
  // The position is 0 without an answer. If there is no icon for it, the texts take the whole
  // width.
  const icon = trackingIconFrom(trackingType, position);
  const color = getTintColor(trackingType, position);
  return (
    <>
      <View style={styles.label}>
        {icon && <TrackingIcon name={icon} color={color} />}
        <View style={styles.texts}>
          <View style={[styles.answer, info && styles.aboveInfo]}>
            <Text style={{ color: colors.darkGrey }}>{text}</Text>
          </View>
          {info && (
            <Text type="small" style={{ color: colors.darkGrey }}>
              {formatMessage(info)}
            </Text>
          )}
        </View>
      </View>
      <Slider
        {...slider}
        testID="trackingSlider"
        track={<SliderTrack steps={slider.maximum} thumbSize={THUMB} />}
        thumb={<SliderThumb color={color} size={THUMB} />}
        thumbSize={THUMB}
        style={styles.slider}
      />
    </>
  );
}

/**
 * With an info text, the answer moves to the bottom of its box, directly above the info; without
 * one, it is centred.
 */
const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  // Room for two lines, so that nothing moves when the answer is longer than the question.
  answer: { minHeight: 48, justifyContent: 'center' },
  aboveInfo: { justifyContent: 'flex-end' },
  slider: { marginTop: 10 },
});
