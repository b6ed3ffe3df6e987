import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { GoalPage } from '../goals/GoalPage';
import { QuestionnaireGoalsCard } from '../goals/QuestionnaireGoalsCard';
import { useGoalSteps } from '../goals/useGoalSteps';
import { useQuestionnaireGoals } from '../goals/useQuestionnaireGoals';

/** Reminds the user of their goals from the entry questionnaire before they choose habits. */
export function QuestionnaireGoalsScreen() {
  const formatMessage = useFormatMessage();
  const { next } = useGoalSteps();
  const hasNone = useQuestionnaireGoals().data?.length === 0;
  return (
    <GoalPage
      top={
        <View style={{ paddingHorizontal: 16, paddingVertical: 48, backgroundColor: getTheme().colors.ice }}>
          <QuestionnaireGoalsCard />
        </View>
      }
      title={formatMessage({
        id: hasNone ? 'articles.goalSetting.youHaventSelectedAnyGoals' : 'articles.goalSetting.theseAreHealthGoalsYouPickedInQuestionnaire',
      })}
      text={formatMessage({ id: 'articles.goalSetting.selectHealthyHabitsInNextStep' })}
      buttons={
        <ArticleButton
          testID="questionnaire_goals_continue"
          text={formatMessage({ id: '_common.continue' })}
          onPress={() => next(ScreenNames.PickGoals)}
        />
      }
    />
  );
}
