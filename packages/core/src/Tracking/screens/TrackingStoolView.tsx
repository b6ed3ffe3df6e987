import { type TrackingCategory, trackingIconFrom } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { TrackingIcon } from '../../Images/Tracking';
import { Slider } from '../../UI/controls';
import { Text } from '../../UI/text';
import { EditorPage } from '../components/EditorPage';
import { getTintColor } from '../components/sliders/sliderColors';
import { useSliderAnswer } from '../components/sliders/useSliderAnswer';
import { TagsComponent } from '../components/tags/TagsComponent';

const THUMB = 30;
const MARK = 8;

/** The colours of the marks and the thumb, by the slider's position: 0 is no answer, and the healthy forms are in the middle. */
const markColors = ['#ADADAD', '#DD206A', '#DD206A', '#FFD13E', '#1E8080', '#1E8080', '#FFD13E', '#DD206A', '#DD206A'];

export function TrackingStoolView({ trackingCategoryType }: { trackingCategoryType: TrackingCategory }) {
  const { colors } = getTheme();
  const { position, text, slider } = useSliderAnswer('stool');
  const icon = trackingIconFrom('stool', position);
  return (
    <EditorPage category={trackingCategoryType}>
      <View style={styles.middle}>
        <View style={styles.answer}>
          <Text style={[styles.text, { color: colors.darkGrey }]}>{text}</Text>
        </View>
        <View style={styles.picture}>{icon && <TrackingIcon name={icon} size={42} color={getTintColor('stool', position)} />}</View>
        <View testID="slider">
          <Slider
            {...slider}
            testID="trackingSlider"
            track={<StoolTrack />}
            thumb={<View style={[styles.thumb, { borderColor: markColors[position] }]} />}
            thumbSize={THUMB}
          />
        </View>
        <TagsComponent horizontalLayout trackingType="stool" />
      </View>
    </EditorPage>
  );
}

function StoolTrack() {
  return (
    <View style={styles.track}>
      <View style={styles.line} />
      {markColors.map((backgroundColor, step) => (
        <View key={step} testID={`trackMark-${step}`} style={[styles.mark, { backgroundColor }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center' },
  // Room for two lines, so that the slider doesn't move when the answer gets longer.
  answer: { minHeight: 48, justifyContent: 'center' },
  text: { textAlign: 'center' },
  picture: { height: 42, alignItems: 'center', marginVertical: 16 },
  track: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: (THUMB - MARK) / 2 },
  line: { position: 'absolute', top: MARK / 2 - 1.5, left: MARK / 2, right: MARK / 2, height: 3, backgroundColor: '#D9D9D9' },
  mark: { width: MARK, height: MARK, borderRadius: MARK / 2 },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2, borderWidth: 3, backgroundColor: '#fff' },
});
