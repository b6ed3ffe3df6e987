import { localDatabase } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';

import { useFormatMessage } from '../../../Language';
import { Reminder, timeOfDay } from '../../../Notifications';
import { SilenceNotice, WeekdayButtons } from '../../../Notifications/components';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { TimeWheels } from '../../../UI/controls';
import { TextInput } from '../../../UI/forms';
import { GoalPage } from '../goals/GoalPage';
import { useGoalSteps } from '../goals/useGoalSteps';

/** Sets one optional reminder for all habits. */
export function SetGoalReminderScreen() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const { present, goals, next } = useGoalSteps();
  // Also finds a reminder that the user has deleted in the meantime. Saving restores it.
  const [linked] = useState(() => localDatabase.objectForPrimaryKey('Reminder', present?.reminderId ?? '-1'));
  const [time, setTime] = useState(() => timeOfDay(linked?.hour ?? 9, linked?.minute ?? 0));
  const [days, setDays] = useState<readonly string[]>(() =>
    (linked
      ? Object.assign(new Reminder(), { activeOnWeekdays: linked.activeOnWeekdays }).activeOnWeekdayIntlObject()
      : Reminder.weekday_names
    ).map(({ id }) => id),
  );
  const [name, setName] = useState(() => linked?.reminderName ?? formatMessage({ id: 'articles.goalSetting.healthyHabitsReminder' }));
  const [fresh] = useState(() => new Reminder());

  const setReminder = () => {
    const reminder = Object.assign(new Reminder(), {
      realmIdString: linked?.realmIdString ?? fresh.realmIdString,
      hour: time.getHours(),
      minute: time.getMinutes(),
      reminderName: name,
      isSmartReminder: false,
      isActive: true,
    });
    reminder.setActiveWeekdaysByIntlId(days);
    next(ScreenNames.GoalsSummary, { goals, reminder: { ...reminder } });
  };
  return (
    <GoalPage
      step={4}
      title={formatMessage({ id: 'articles.goalSetting.setUpReminder' })}
      text={formatMessage({ id: 'articles.goalSetting.whenDoYouWantToBeReminded' })}
      buttons={
        <>
          <ArticleButton
            testID="goals_set_reminder"
            text={formatMessage({ id: 'articles.goalSetting.setReminder' })}
            disabled={name.trim() === ''}
            onPress={setReminder}
          />
          <ArticleButton
            testID="goals_skip_reminder"
            type="outlined"
            text={formatMessage({ id: '_common.skip' })}
            onPress={() => next(ScreenNames.GoalsSummary, { goals })}
          />
        </>
      }
    >
      <SilenceNotice style={{ margin: 0, backgroundColor: colors.ice }} />
      <TimeWheels value={time} onChange={setTime} />
      <WeekdayButtons
        testID="goal_day"
        days={days}
        onChange={setDays}
        textStyleOf={(isOn) => ({ fontFamily: isOn ? fonts.semibold : fonts.regular, color: isOn ? colors.primary : colors.dusk })}
      />
      <TextInput
        testID="goal_reminder_name"
        value={name}
        onChangeText={setName}
        accessibilityLabel={formatMessage({ id: 'articles.goalSetting.messageForNotifications' })}
        placeholder={formatMessage({ id: 'articles.goalSetting.messageForNotifications' })}
      />
    </GoalPage>
  );
}
