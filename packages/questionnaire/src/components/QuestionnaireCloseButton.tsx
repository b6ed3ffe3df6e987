import { useFormatMessage } from '@kelvo/core/Language';
import { Button } from '@kelvo/core/UI/buttons';
import { Icon } from '@kelvo/core/UI/icons';
import { getTheme } from '@kelvo/theme';
import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { sendEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { useSectionRoute } from '../flow/useSectionRoute';

export function CloseIcon({ onPress, testID }: { onPress: () => void; testID: string }) {
  const formatMessage = useFormatMessage();
  return (
    <Button testID={testID} accessibilityLabel={formatMessage({ id: '_common.close' })} onPress={onPress} style={styles.button}>
      <Icon name="close" color={getTheme().colors.black} />
    </Button>
  );
}

interface ExitButtonProps {
  screen: string;
  /** Sent with the analytics event, for example the question at which the user leaves. */
  params?: object;
  /** For a page that must do something before the user leaves the questionnaire. The page then calls `exit`. */
  onLeave?: (exit: () => void) => void;
}

export function ExitButton({ screen, params, onLeave }: ExitButtonProps) {
  const { slug, submission, onExit } = useQuestionnaire();
  const exit = () => {
    onExit();
    sendEvent('exit-questionnaire', { questionnaire: slug, screen, ...params, answersCount: submission?.answers.length ?? 0 });
  };
  return <CloseIcon testID="questionnaire-exit-button" onPress={() => (onLeave ? onLeave(exit) : exit())} />;
}

/** The close button of all pages that don't define their own. */
export function QuestionnaireCloseButton() {
  const { params } = useRoute();
  const { screen, sectionParams } = useSectionRoute();
  return <ExitButton screen={screen} params={{ ...params, ...sectionParams }} />;
}

const styles = StyleSheet.create({ button: { width: 48, height: 48 } });
