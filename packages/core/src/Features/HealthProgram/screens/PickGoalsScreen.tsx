import { useQuery as useRecords } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { Fragment, useState } from 'react';

import { AddGoalButton, Divider, RemoveGoalButton } from '../../../Articles/components';
import { useUserGroups } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { ArticleButton } from '../../../UI/buttons';
import { TextInput, useUnsavedText } from '../../../UI/forms';
import { Text } from '../../../UI/text';
import { GoalPage, Highlight } from '../goals/GoalPage';
import { Suggestions } from '../goals/Suggestions';
import { useGoalSteps } from '../goals/useGoalSteps';
import { useProgramState } from '../hooks/useProgramState';

const MOST_HABITS = 3;

/** The user enters up to three habits of their own and selects any number of suggested ones. */
export function PickGoalsScreen() {
  const formatMessage = useFormatMessage();
  const { fonts } = getTheme();
  const { present, next } = useGoalSteps();
  const templates = useRecords('Goal');
  const { programState } = useProgramState();
  const { userInFlareUp } = useUserGroups();
  const modules = (!userInFlareUp && programState?.current.modules) || []; // in a flare-up, nobody should try new foods
  const [habits, setHabits] = useState<readonly string[]>(() => {
    const own = present?.goals.filter((goal) => !templates.some(({ text }) => text === goal)) ?? [];
    return own.length > 0 ? own : [''];
  });
  useUnsavedText('habits', habits.join('\n'), (text) => setHabits(text.split('\n')));
  const [chosen, setChosen] = useState<readonly string[]>(
    () => present?.goals.filter((goal) => templates.some(({ text }) => text === goal)) ?? [],
  );
  const goals = [...chosen, ...habits.filter((habit) => habit.trim())];
  return (
    <GoalPage
      step={3}
      title={formatMessage({ id: 'articles.goalSetting.whichHabitsDoYouWantToFollow' })}
      text={formatMessage({ id: 'articles.goalSetting.addUpTo3OfYourHabits' })}
      buttons={
        <ArticleButton
          testID="pick_goals_continue"
          text={formatMessage({ id: '_common.continue' })}
          disabled={goals.length === 0}
          onPress={() => next(ScreenNames.SetGoalReminder, { goals })}
        />
      }
    >
      {habits.map((habit, place) => (
        <TextInput
          key={place}
          testID={`own_habit_${place}`}
          value={habit}
          editable={chosen.length < MOST_HABITS}
          accessibilityLabel={formatMessage({ id: 'articles.goalSetting.writeDownYourGoal' })}
          placeholder={formatMessage({ id: 'articles.goalSetting.writeDownYourGoal' })}
          onChangeText={(text) => setHabits(habits.map((other, at) => (at === place ? text : other)))}
          style={{ marginBottom: 0 }}
        />
      ))}
      <AddGoalButton
        testID="add_own_habit"
        variant="primary"
        text={formatMessage({ id: 'articles.goalSetting.addAnotherHabit' })}
        disabled={habits.length >= MOST_HABITS || habits.includes('')}
        onPress={() => setHabits([...habits, ''])}
      />
      {chosen.length > 0 && (
        <>
          <Text type="header5" role="heading" aria-level={2}>
            {formatMessage({ id: 'articles.goalSetting.ourSuggestedGoals' })}
          </Text>
          <Highlight>
            {chosen.map((goal, place) => (
              <Fragment key={goal}>
                {place > 0 && <Divider />}
                <RemoveGoalButton
                  testID={`chosen_goal_${place}`}
                  text={goal}
                  onPress={() => setChosen(chosen.filter((other) => other !== goal))}
                />
              </Fragment>
            ))}
          </Highlight>
        </>
      )}
      <Text style={{ fontFamily: fonts.semibold }}>{formatMessage({ id: 'articles.goalSetting.chooseAmongSuggestedGoals' })}</Text>
      <Highlight>
        <Suggestions templates={templates} modules={modules} chosen={chosen} onChoose={(goal) => setChosen([...chosen, goal])} />
      </Highlight>
    </GoalPage>
  );
}
