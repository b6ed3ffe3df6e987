import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type Drawing } from '../../Images';
import { PauseIcon, SkipBackMark, SkipForwardMark } from '../../Images/Articles';
import { PlayIconSvg } from '../../Images/ProgramIllustrations/marks';
import { type MessageId, useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { Loading } from '../../UI/loading';

interface ExerciseControlsProps {
  isLoading: boolean;
  isPaused: boolean;
  onToggle: () => void;
  /** False until the user has started the exercise for the first time. */
  canSkip: boolean;
  onSkip: (seconds: number) => void;
}

/** How far the skip buttons jump, in seconds. */
export const SKIP_SECONDS = 10;

export function ExerciseControls({ isLoading, isPaused, onToggle, canSkip, onSkip }: ExerciseControlsProps) {
  const formatMessage = useFormatMessage();
  const skip = (testID: string, label: MessageId, Mark: Drawing, seconds: number) =>
    canSkip && (
      <Button
        testID={testID}
        accessibilityLabel={formatMessage({ id: label })}
        onPress={() => {
          onSkip(seconds);
        }}
        style={styles.skip}
      >
        <Mark />
      </Button>
    );
  return (
    <View style={styles.controls}>
      {skip('audioBackButton', 'articles.player.back', SkipBackMark, -SKIP_SECONDS)}
      {isLoading ? (
        <Loading size="large" color={getTheme().colors.white} style={styles.play} />
      ) : (
        <Button
          testID="audioPlayButton"
          accessibilityLabel={formatMessage({ id: isPaused ? 'articles.player.play' : 'articles.player.pause' })}
          onPress={onToggle}
          style={styles.play}
        >
          {isPaused ? <PlayIconSvg /> : <PauseIcon />}
        </Button>
      )}
      {skip('audioForwardButton', 'articles.player.forward', SkipForwardMark, SKIP_SECONDS)}
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 24 },
  play: { width: 72, height: 72 },
  skip: { width: 56, height: 56 },
});
