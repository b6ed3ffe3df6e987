import { runAfterInteractions } from '@kelvo/platform/interactions';
import { type NavigationProp, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { isWeek0Module } from '../model/weeks';
import { useModuleCompleteListener, useProgramCompletedListener, useQuestionnaireT0CompletedListener } from '../programEvents';
import { type ModalKey, modalRoutes } from './modalKeys';
import { useNavigationChange } from './useNavigationChange';
import { useTimeBasedModals } from './useTimeBasedModals';

interface Pending {
  key: ModalKey;
  params?: object;
}

/** Lets a page open the modals for the program's milestones: those that the server names, and what the user has just reached. */
export function useProgramModals(): void {
  const navigation = useNavigation<NavigationProp<Record<string, object | undefined>>>();
  /** Waits until this page is in front again. */
  const [pending, setPending] = useState<Pending>();
  const route = useNavigationChange((name) => {
    setPending((waiting) => (waiting && modalRoutes[waiting.key] === name ? undefined : waiting));
  });
  const request = (key: ModalKey, params?: object) => {
    if (route.current !== undefined && route.current !== modalRoutes[key]) {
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
    request('QUESTIONNAIRE_T0_COMPLETED');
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
    navigation.navigate(modalRoutes[key], params);
  });
}
