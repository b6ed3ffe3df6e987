import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

/** The thumb of a slider. It is grey while the slider is not answered. */
export function SliderThumb({ color = getTheme().colors.mediumGrey, size = 30 }: { color?: string; size?: number }) {
  return (
    <View style={[styles.thumb, { width: size, height: size, borderRadius: size / 2, borderColor: color }]}>
      <View style={{ width: size / 3, height: size / 3, borderRadius: size / 6, backgroundColor: color }} />
    </View>
  );
}

/** A line with a mark for each answer, and a first mark for "no answer". The marks lie where the centre of the thumb stops. */
export function SliderTrack({ steps, thumbSize = 30 }: { steps: number; thumbSize?: number }) {
  const { lightGrey, mediumGrey } = getTheme().colors;
  return (
    <View style={[styles.track, { marginHorizontal: thumbSize / 2 - MARK / 2 }]}>
      <View style={[styles.line, { backgroundColor: lightGrey }]} />
      {Array.from({ length: steps + 1 }, (_, step) => (
        <View key={step} style={[styles.mark, { backgroundColor: step === 0 ? mediumGrey : lightGrey }]} />
      ))}
    </View>
  );
}

const MARK = 8;

const styles = StyleSheet.create({
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    backgroundColor: '#fff',
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.18,
    shadowRadius: 4,
    elevation: 2,
  },
  track: { height: MARK, flexDirection: 'row', justifyContent: 'space-between' },
  line: { position: 'absolute', top: MARK / 2 - 1.5, left: MARK / 2, right: MARK / 2, height: 3 },
  mark: { width: MARK, height: MARK, borderRadius: MARK / 2 },
});
