import { runAfterInteractions } from '@kelvo/platform/interactions';
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { useUserGroups } from '../../../Account';
import { navigationRef } from '../../../Routes';
import { isWeek0Module } from '../model/weeks';
import {
  useModuleCompleteListener,
  useNewWeekUnlockedListener,
  useProgramCompletedListener,
  useProgressionReminderListener,
  useQuestionnaireT0CompletedListener,
  useQuestionnaireUnlockedListener,
  useTwelveWeeksOverListener,
} from '../programEvents';
import { type ModalKey, modalRoutes } from './modalKeys';
import { useNavigationChange } from './useNavigationChange';
import { useTimeBasedModals } from './useTimeBasedModals';

interface Pending {
  key: ModalKey;
  params?: object;
}

/** Whether the route `name` shows the same message as the modal. The end of the program also covers the end of its last week. */
const tells = (name: string | undefined, key: ModalKey): boolean =>
  name === modalRoutes[key] || (key === 'WEEK_COMPLETED' && name === modalRoutes.PROGRAM_COMPLETED);

/** Opens the modals for the program's milestones: those that the server reports, and those that the user has just reached in the app. */
export function useProgramModals(): void {
  const navigation = useNavigation();
  const { userInFlareUp } = useUserGroups();
  /** The modal that opens when this screen gets the focus again. */
  const [pending, setPending] = useState<Pending>();
  const route = useNavigationChange((name) => {
    setPending((waiting) => (waiting && tells(name, waiting.key) ? undefined : waiting));
  });
  const request = (key: ModalKey, params?: object) => {
    if (route.current !== undefined && !tells(route.current, key)) {
      setPending({ key, params });
    }
  };
  useModuleCompleteListener(({ module, index }) => {
    if (!isWeek0Module(module)) {
      request('WEEK_COMPLETED', { week: index });
    }
  });
  useProgramCompletedListener(() => {
    request('PROGRAM_COMPLETED');
  });
  useQuestionnaireT0CompletedListener(() => {
    // During a flare-up, the first week is postponed. The server reports it when it begins.
    if (!userInFlareUp) {
      request('QUESTIONNAIRE_T0_COMPLETED');
    }
  });
  useNewWeekUnlockedListener(() => {
    request('NEW_WEEK_UNLOCKED');
  });
  useQuestionnaireUnlockedListener((slug) => {
    if (slug) {
      request('QUESTIONNAIRE_UNLOCKED', { slug });
    }
  });
  useTwelveWeeksOverListener(() => {
    request('TWELVE_WEEKS_OVER');
  });
  useProgressionReminderListener(() => {
    request('PROGRESSION_REMINDER');
  });

  useFocusEffect(
    useCallback(() => {
      if (!pending) {
        return undefined;
      }
      const opening = runAfterInteractions(() => {
        navigation.navigate(modalRoutes[pending.key], pending.params);
      });
      return () => {
        opening.cancel();
      };
    }, [pending, navigation]),
  );
  useTimeBasedModals((key, params) => {
    if (key === 'PROGRAM_COMPLETED' && route.current === modalRoutes.WEEK_COMPLETED) {
      navigationRef.dispatch(StackActions.replace(modalRoutes[key]));
    } else {
      navigation.navigate(modalRoutes[key], params);
    }
  });
}
