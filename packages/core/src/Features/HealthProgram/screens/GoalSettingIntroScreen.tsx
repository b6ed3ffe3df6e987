import { GoalSettingIntro } from '../../../Images/Goals';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { GoalPage } from '../goals/GoalPage';
import { useGoalSteps } from '../goals/useGoalSteps';

export function GoalSettingIntroScreen() {
  const formatMessage = useFormatMessage();
  const { navigation, next } = useGoalSteps();
  return (
    <GoalPage
      top={<GoalSettingIntro aria-hidden width="100%" style={{ maxHeight: 260 }} />}
      title={formatMessage({ id: 'articles.goalSetting.setupHealthyHabits' })}
      text={formatMessage({ id: 'articles.goalSetting.pickFavoriteHealthyHabits' })}
      buttons={
        <>
          <ArticleButton
            testID="goals_begin"
            text={formatMessage({ id: 'articles.goalSetting.getStarted' })}
            onPress={() => next(ScreenNames.QuestionnaireGoals)}
          />
          <ArticleButton
            type="outlined"
            text={formatMessage({ id: 'articles.goalSetting.maybeLater' })}
            onPress={() => navigation.goBack()}
          />
        </>
      }
    />
  );
}
