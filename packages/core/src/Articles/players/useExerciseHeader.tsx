import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { IconButton } from '../../UI/forms';
import { Icon } from '../../UI/icons';

interface ExerciseHeader {
  isPaused: boolean;
  /** Toggles between playing and pause. */
  audioAction: () => void;
  openSettings: () => void;
}

/** Shows the back button and the settings button over the picture. Both pause the exercise. */
export function useExerciseHeader(exercise: ExerciseHeader): void {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const latest = useRef(exercise);
  useEffect(() => {
    latest.current = exercise;
  });
  useLayoutEffect(() => {
    const pause = () => {
      if (!latest.current.isPaused) {
        latest.current.audioAction();
      }
    };
    navigation.setOptions({
      headerShown: true,
      headerTransparent: true,
      title: '',
      headerLeft: () => (
        <IconButton
          type="back"
          testID="backButton"
          accessibilityLabel={formatMessage({ id: '_common.goBack' })}
          onPress={() => {
            pause();
            navigation.goBack();
          }}
          style={[styles.button, styles.back]}
        />
      ),
      headerRight: () => (
        <Button
          testID="audioSettingsButton"
          accessibilityLabel={formatMessage({ id: 'articles.audio.settings', defaultMessage: 'Settings' })}
          hitSlop={8}
          onPress={() => {
            pause();
            latest.current.openSettings();
          }}
          style={styles.button}
        >
          <Icon name="settings" size={26} color={getTheme().colors.dusk} />
        </Button>
      ),
    });
  }, [navigation, formatMessage]);
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, marginHorizontal: 16, borderRadius: 16, backgroundColor: '#fff' },
  back: { padding: 4 },
});
