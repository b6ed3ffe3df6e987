import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { useSelector } from 'react-redux';

import { getProgramGoalsAndReminder, type WithArticles } from '../../../Articles';
import { type Reminder } from '../../../Notifications';

export interface GoalParams {
  programId?: number;
  goals?: readonly string[];
  /** Stored with the goals, at the last step. */
  reminder?: Partial<Reminder>;
  screensToPop?: number;
}

/** The pages hand on what was chosen; nothing is stored before the last one. */
export function useGoalSteps() {
  const navigation = useNavigation<StackNavigationProp<Record<string, object | undefined>>>();
  const { params } = useRoute<RouteProp<Record<string, GoalParams | undefined>>>();
  const programId = params?.programId;
  const present = useSelector((state: WithArticles) => getProgramGoalsAndReminder(state, programId));
  /** Who has goals already gets back to the first page, others to where they came from. */
  const pagesBack = (step: number) => (present ? step - 1 : step);
  return {
    ...params,
    present,
    navigation,
    pagesBack,
    leave: (step: number) => navigation.pop(pagesBack(step)),
    /** Without a program there are no goals to set. */
    next: (name: string, more?: GoalParams) => {
      if (programId) {
        navigation.push(name, { programId, ...more });
      }
    },
  };
}
