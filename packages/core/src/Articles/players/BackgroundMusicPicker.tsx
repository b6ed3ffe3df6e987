import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { type SelectedMusic, tracks } from './backgroundMusic';

export interface BackgroundMusicPickerProps {
  /** The name of the group of options, for screen readers. */
  label: string;
  selectedMusic?: SelectedMusic;
  onPicked: (music: SelectedMusic) => void;
}

export function BackgroundMusicPicker({ label, selectedMusic, onPicked }: BackgroundMusicPickerProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  return (
    <View role="radiogroup" aria-label={label} style={styles.chips}>
      {Object.entries(tracks).map(([key, { id, defaultMessage }]) => {
        const music: SelectedMusic = Number(key);
        const isChosen = music === selectedMusic;
        return (
          <Button
            key={key}
            role="radio"
            aria-checked={isChosen}
            testID={`backgroundMusic_${key}`}
            onPress={() => {
              onPicked(music);
            }}
            style={[styles.chip, isChosen && { backgroundColor: colors.primary, borderColor: colors.primary }]}
          >
            <Text type="small" style={[styles.name, { fontFamily: fonts.medium }]}>
              {formatMessage({ id, defaultMessage })}
            </Text>
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  chip: { minHeight: 44, paddingHorizontal: 16, borderRadius: 22, borderWidth: 1, borderColor: '#fff' },
  name: { color: '#fff' },
});
