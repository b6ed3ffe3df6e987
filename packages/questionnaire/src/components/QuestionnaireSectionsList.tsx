import { SectionCompletedIcon, SectionInProgressIcon, SectionNotStartedIcon } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { InfoBlock } from '@kelvo/core/UI/forms';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { type BlockAnswerState, calculateQuestionnaireBlockAnswerState } from '../model/blockAnswerState';
import { Introduction } from './Page';

const icons = {
  'not-answered': SectionNotStartedIcon,
  'partially-answered': SectionInProgressIcon,
  'fully-answered': SectionCompletedIcon,
} satisfies Record<BlockAnswerState, unknown>;

/** The sections, and how far the user is in each. */
export function QuestionnaireSectionsList({ header, title, text }: { header: string; title: string; text?: string }) {
  const formatMessage = useFormatMessage();
  const { questionnaire, submission, blocks, previousNavigationCache } = useQuestionnaire();
  const { colors, fonts } = getTheme();
  if (!questionnaire || !submission || !blocks) {
    return null;
  }
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Introduction header={header} title={title} text={text} />
      <View role="list">
        {blocks.map(({ id, section_name: name, time_estimate: minutes }, index) => {
          const state = calculateQuestionnaireBlockAnswerState({ questionnaire, submission, blockId: id, blocks, previousNavigationCache });
          const isDone = state === 'fully-answered';
          const Icon = icons[state];
          return (
            <View key={id} role="listitem" style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor: colors.lightGrey }]}>
              <Text style={styles.name}>
                <Text style={[{ fontFamily: fonts.medium }, isDone && { color: colors.sea, textDecorationLine: 'line-through' }]}>
                  {name}
                </Text>
                <Text type="small" style={{ color: colors.darkGrey }}>{` ~${minutes}min.`}</Text>
              </Text>
              <View {...(isDone && { role: 'img', accessibilityLabel: formatMessage({ id: '_common.done' }) })}>
                <Icon width={24} height={24} />
              </View>
            </View>
          );
        })}
      </View>
      <InfoBlock title={formatMessage({ id: 'questionnaires.v3.section.overview.infotext' })} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  name: { flex: 1 },
});
