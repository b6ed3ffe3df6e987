import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useSelector } from 'react-redux';

import { getProgramGoalsAndReminder, type WithArticles } from '../../../Articles';
import { type Reminder } from '../../../Notifications';

export interface GoalParams {
  programId?: number;
  goals?: readonly string[];
  /** Saved together with the goals, in the last step. */
  reminder?: Partial<Reminder>;
  screensToPop?: number;
}

/** The screens of the goal setting pass the selection on as route params. Nothing is saved before the summary screen. */
export function useGoalSteps() {
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { params } = useRoute<RouteProp<Record<string, GoalParams | undefined>>>();
  const programId = params?.programId;
  const present = useSelector((state: WithArticles) => getProgramGoalsAndReminder(state, programId));
  /** A user who already has goals returns to the first screen of the goal setting, others to the screen that opened it. */
  const pagesBack = (step: number) => (present ? step - 1 : step);
  return {
    ...params,
    present,
    navigation,
    pagesBack,
    leave: (step: number) => navigation.pop(pagesBack(step)),
    /** Opens the next screen. Does nothing without a `programId`, because goals belong to a program. */
    next: (name: string, more?: GoalParams) => {
      if (programId) {
        navigation.push(name, { programId, ...more });
      }
    },
  };
}
