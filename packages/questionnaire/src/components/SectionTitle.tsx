import { InfoSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { Button } from '@kelvo/core/UI/buttons';
import { Text } from '@kelvo/core/UI/text';
import { AnimatedProgressBar } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { blockParams, sendEvent } from '../flow/events';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { type Section } from '../flow/useSection';
import { getBlockQuestions } from '../model/path';

interface SectionTitleProps {
  section: Section;
  /** The question whose position in the section the progress bar shows, `null` for no progress bar. */
  slug: string | null;
  /** The route that shows the title. It is sent with the analytics event, together with `params`. */
  screen: string;
  params?: object;
}

/** The header title with the section's name and the user's progress. A press opens the overview of all sections. */
export function SectionTitle({ section: { questionnaire, block }, slug, screen, params }: SectionTitleProps) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  const { width } = useWindowDimensions();
  const { colors, fonts } = getTheme();
  const questions = getBlockQuestions(questionnaire, block.id);
  const index = questions.indexOf(slug ?? '');
  return (
    <Button
      testID="questionnaire-section-title"
      accessibilityLabel={`${block.section_name}, ${formatMessage({ id: 'questionnaires.v3.section.overview.modal.header' })}`}
      style={{ width: width * 0.65, minHeight: 44 }}
      onPress={() => {
        navigation.navigate(QuestionnaireScreenNames.ProgressOverview);
        sendEvent('open-progress-overview-modal', { screen, questionnaire: questionnaire.slug, ...blockParams(block), ...params });
      }}
    >
      <View style={styles.name}>
        <Text numberOfLines={1} style={[styles.text, { color: colors.dusk, fontFamily: fonts.medium }]}>
          {block.section_name}
        </Text>
        <InfoSvg width={18} height={18} color={colors.dusk} />
      </View>
      {index >= 0 && (
        <AnimatedProgressBar
          percentage={(index / questions.length) * 100}
          style={styles.bar}
          background={[styles.line, { backgroundColor: colors.skeleton }]}
          foreground={[styles.line, { backgroundColor: colors.primary }]}
        />
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, maxWidth: '100%' },
  text: { flexShrink: 1, fontSize: 16 },
  bar: { width: '100%', marginTop: 4 },
  line: { height: 3, borderRadius: 2, opacity: 1 },
});
