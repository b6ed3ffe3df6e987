/*
 * Adapts the general slider to the preparation time: it adds a mark for each position and a thumb
 * whose rim colour depends on the value. The value belongs to the parent, which gets each change
 * through `updateValue`.
 */
import { StyleSheet, View } from 'react-native';

import { Slider } from '../../../../UI/controls';

interface PreparationTimeSliderProps {
  /** 0 is no restriction. */
  value: number;
  updateValue: (value: number) => void;
  /**
   * The highest position, not the number of positions: 3 gives the four marks 0 to 3.
   */
  maximumValue?: number;
  /** For screen readers: `label` names the setting, and `valueText` its current value. */
  label: string;
  valueText: string;
}

/**
 * The track is inset by half of this, 16, so the thumb's centre can reach the first and last mark.
 */
const THUMB = 32;
const grey = '#ADADAD';
/**
 * Indexed by position: 0 is grey and 2 is '#F5D176'. Positions above 5 have no entry and fall back
 * to grey.
 */
const rimColors = [grey, '#50B0A7', '#F5D176', '#EC7EB0', '#8B5C9E', '#8B000F'];

export function PreparationTimeSlider({ value, updateValue, maximumValue = 3, label, valueText }: PreparationTimeSliderProps) {
  return (
    <Slider
      testID="preparation-time-container"
      label={label}
      valueText={valueText}
      value={value}
      maximum={maximumValue}
      onChange={updateValue}
      thumbSize={THUMB}
      thumb={<View style={[styles.thumb, { borderColor: rimColors[value] ?? grey }]} />}
      track={
        <View style={styles.track}>
          {Array.from({ length: maximumValue + 1 }, (_, position) => (
            <View key={position} style={styles.mark} />
          ))}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  track: {
    height: 2,
    marginHorizontal: THUMB / 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#D9D9D9',
  },
  // The negative margin centres the first and last mark on the ends of the line.
  mark: { width: 8, height: 8, marginHorizontal: -4, borderRadius: 4, backgroundColor: '#D9D9D9' },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2, borderWidth: 3, backgroundColor: '#fff' },
});
