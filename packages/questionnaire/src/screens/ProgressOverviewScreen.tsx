import { useFormatMessage } from '@kelvo/core/Language';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';

import { QuestionnaireSectionsList } from '../components/QuestionnaireSectionsList';
import { LoadingUI } from '../flow/LoadingUI';
import { useQuestionnaire } from '../flow/QuestionnaireContext';

/** The overview of all sections, opened from inside a section. */
export function ProgressOverviewScreen() {
  const formatMessage = useFormatMessage();
  const { blocks } = useQuestionnaire();
  if (!blocks) {
    return <LoadingUI />;
  }
  return (
    <SafeAreaViewWithInsets edges={['bottom', 'left', 'right']} style={{ flex: 1 }}>
      <QuestionnaireSectionsList
        header={formatMessage({ id: 'articles.questionnaire' })}
        title={formatMessage({ id: 'questionnaires.v3.section.overview.modal.title' })}
      />
    </SafeAreaViewWithInsets>
  );
}
