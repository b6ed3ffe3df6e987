import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { setGoalsAndRemindersByProgramId } from '../../../Articles';
import { GoalsAndHabitsIcon } from '../../../Images/Goals';
import { useIntl } from '../../../Language';
import { Reminder, applyReminderChange, timeOfDay } from '../../../Notifications';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { GoalPage, Highlight } from '../goals/GoalPage';
import { QuestionnaireGoalsCard } from '../goals/QuestionnaireGoalsCard';
import { useGoalSteps } from '../goals/useGoalSteps';

/** Shows the selected goals and the reminder once more, and saves them. */
export function GoalsSummaryScreen() {
  const { formatMessage, locale } = useIntl();
  const dispatch = useDispatch();
  const { colors, fonts } = getTheme();
  const { programId, goals = [], reminder: values, navigation, pagesBack } = useGoalSteps();
  const reminder = values && Object.assign(new Reminder(), values);

  const save = () => {
    const pages = pagesBack(6);
    try {
      if (reminder) {
        localDatabase.write(() => localDatabase.create('Reminder', reminder, 'all'));
        void applyReminderChange(reminder);
      }
      if (programId) {
        dispatch(setGoalsAndRemindersByProgramId({ programId, goals, reminderId: reminder?.realmIdString ?? null }));
      }
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step: 'setGoals' } });
      alert(formatMessage({ id: '_common.error' }), formatMessage({ id: 'articles.goalSetting.failedToSetReminder' }));
      return;
    }
    navigation.push(ScreenNames.GoalsCongratulations, { screensToPop: pages });
  };
  const strong = { fontFamily: fonts.semibold, color: colors.dusk };
  const time = timeOfDay(reminder?.hour ?? 9, reminder?.minute ?? 0);
  return (
    <GoalPage
      step={5}
      title={formatMessage({ id: 'articles.goalSetting.yourGoalsAndHabits' })}
      text={formatMessage({ id: 'articles.goalSetting.keepThemInCheckAccessThemFromToolkit' })}
      buttons={<ArticleButton testID="goals_save" text={formatMessage({ id: '_common.continue' })} onPress={save} />}
    >
      <Highlight>
        <View style={styles.row}>
          <GoalsAndHabitsIcon aria-hidden />
          <Text style={[styles.label, strong]}>{formatMessage({ id: 'articles.goalSetting.yourGoalsAndHabits' })}</Text>
        </View>
        <Text role="heading" aria-level={2} style={strong}>
          {formatMessage({ id: 'articles.goalSetting.yourHealthyHabits' })}
        </Text>
        <View testID="goals_list" style={styles.goals}>
          {goals.map((goal, place) => (
            <Text key={place}>{`${place + 1}. ${goal}`}</Text>
          ))}
        </View>
        <Text role="heading" aria-level={2} style={strong}>
          {formatMessage({ id: 'articles.goalSetting.yourQuestionnaireGoals' })}
        </Text>
        <QuestionnaireGoalsCard />
      </Highlight>
      {reminder && (
        <View testID="goals_reminder" style={styles.goals}>
          <Text role="heading" aria-level={2} style={strong}>
            {formatMessage({ id: 'articles.goalSetting.reminders' })}
          </Text>
          <Text>{time.toLocaleTimeString(locale, { timeStyle: 'short' })}</Text>
          <Text>
            {reminder
              .activeOnWeekdayIntlObject()
              .map((day) => formatMessage(day))
              .join(', ')}
          </Text>
        </View>
      )}
      <Text>{formatMessage({ id: 'articles.goalSetting.youCanEditGoalsFromToolkit' })}</Text>
    </GoalPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  goals: { gap: 4 },
});
