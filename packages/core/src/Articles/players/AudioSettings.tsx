import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ExerciseScene } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Slider } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { useInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { type SelectedMusic } from './backgroundMusic';
import { BackgroundMusicPicker } from './BackgroundMusicPicker';

export interface AudioSettingsProps {
  /** 0 to 1, like `musicVolume`. */
  audioVolume: number;
  musicVolume: number;
  writeVolumes: (audioVolume: number, musicVolume: number) => void;
  selectedMusic?: SelectedMusic;
  onMusicPicked: (music: SelectedMusic) => void;
  closeSettings: () => void;
}

function Volume({ label, volume, onSet, testID }: { label: string; volume: number; onSet: (volume: number) => void; testID: string }) {
  return (
    <View>
      <Text style={styles.white}>{label}</Text>
      <Slider
        testID={testID}
        label={label.replace(/:$/, '')}
        value={Math.round(volume * 10)}
        maximum={10}
        onRelease={(value) => {
          onSet(value / 10);
        }}
      />
    </View>
  );
}

export function AudioSettings(props: AudioSettingsProps) {
  const { audioVolume, musicVolume, writeVolumes, selectedMusic, onMusicPicked, closeSettings } = props;
  const formatMessage = useFormatMessage();
  const insets = useInsets();
  const changeMusic = formatMessage({ id: 'articles.audio.changeMusic', defaultMessage: 'Change Music:' });
  return (
    <View style={styles.page}>
      <ExerciseScene width="100%" height="100%" preserveAspectRatio="xMidYMid slice" style={StyleSheet.absoluteFill} />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top, paddingBottom: insets.bottom + 24 }]}>
        <View style={styles.header}>
          <Text type="header3" role="heading" aria-level={2} style={[styles.white, { fontFamily: getTheme().fonts.semibold }]}>
            {formatMessage({ id: 'articles.audio.settings', defaultMessage: 'Settings' })}
          </Text>
          <Button
            testID="audioSettingsCloseButton"
            accessibilityLabel={formatMessage({ id: '_common.close' })}
            onPress={closeSettings}
            style={styles.close}
          >
            <Icon name="close" size={28} color="#fff" />
          </Button>
        </View>
        <Volume
          testID="voiceVolume"
          label={formatMessage({ id: 'articles.audio.voiceVolume', defaultMessage: 'Voice Volume:' })}
          volume={audioVolume}
          onSet={(volume) => {
            writeVolumes(volume, musicVolume);
          }}
        />
        <Volume
          testID="musicVolume"
          label={formatMessage({ id: 'articles.audio.musicVolume', defaultMessage: 'Music Volume:' })}
          volume={musicVolume}
          onSet={(volume) => {
            writeVolumes(audioVolume, volume);
          }}
        />
        <Text style={styles.white}>{changeMusic}</Text>
        <BackgroundMusicPicker label={changeMusic} selectedMusic={selectedMusic} onPicked={onMusicPicked} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, gap: 24 },
  header: { minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 48, height: 48, marginRight: -12 },
  white: { color: '#fff' },
});
