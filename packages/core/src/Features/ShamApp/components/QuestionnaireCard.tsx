/*
 * Shows one questionnaire as an article card and opens it when pressed. The week in the label is
 * worked out from the card's place in the list, not from the questionnaire itself, so the order of
 * the list decides what the user reads. A press navigates by slug first and then reports the event
 * with the numeric id.
 */
import { fireEvent } from '@kelvo/analytics';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useUserMetaData } from '../../../Account';
import { type QuestionnaireArticle } from '../../../Api';
import { ArticleCardStatus, ArticleTypes, isArticleCompleted } from '../../../Articles';
import { ArticleCard } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';

/**
 * Multiplied by the zero-based position: the first card shows week 0, the second week 4, the
 * fourth week 12.
 */
const WEEKS_BETWEEN = 4;

export function QuestionnaireCard({ questionnaire, position }: { questionnaire: QuestionnaireArticle; position: number }) {
  const { id, title, questionnaire_slug: slug, progress, active } = questionnaire;
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<NavigationProp<Record<string, object>>>();
  // Undefined while there is no user data; the press event then carries no groups.
  const groups = useUserMetaData((user) => user?.groups);
  const week = formatMessage({ id: 'ibd.questionnaire.results.week', defaultMessage: 'Woche {week}' }, { week: WEEKS_BETWEEN * position });
  return (
    <ArticleCard
      id={id}
      title={title}
      titleSuffix={`| ${week}`}
      type={ArticleTypes.questionnaire}
      duration={0}
      progress={progress}
      status={isArticleCompleted(progress) ? ArticleCardStatus.completed : ArticleCardStatus.available}
      active={active}
      style={!active && styles.closed}
      onPress={() => {
        navigation.navigate(ScreenNames.Questionnaire, { slug });
        // Not awaited, so opening the questionnaire doesn't depend on the report.
        void fireEvent({
          name: 'open_article',
          params: { article_id: id, article_title: title, type: ArticleTypes.questionnaire, from: 'program_phase', groups },
        });
      }}
    />
  );
}

const styles = StyleSheet.create({ closed: { opacity: 0.6 } });
