import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useMutation, useQuery } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

import { getRecipeModals, type RecipeModalFlags, submitRecipeModals } from '../../../Api';
import { ScreenNames } from '../../../Routes';
import { useError } from '../../TwoFactorAuthentication';

export type RecipeModalType = keyof RecipeModalFlags;

/** When several are due, the first opens, and the next once the server has heard of it. */
const modals: readonly [RecipeModalType, route: string][] = [
  ['showCompleteT0ReminderModal', ScreenNames.PreQuestionnaireRecipeModal],
  ['showIntroToFiltersModal', ScreenNames.RecipeFilterReminderModal],
  ['showSymptomFlareUpInfoModal', ScreenNames.RecipeFilterReminderModal],
  ['showPostFlareUpInfoModal', ScreenNames.RecipeFilterReminderModal],
];

/** The server says which notices on the user's recipes are due; they open over the screen that uses this. */
export function useRecipeModals() {
  const navigation = useNavigation();
  const { name: ownRoute, params } = useRoute();
  const ownType = (params as { modalType?: RecipeModalType } | undefined)?.modalType;
  const { captureError } = useError();
  const { data, isError, refetch } = useQuery({ queryKey: ['MODAL_KEY'], queryFn: getRecipeModals, enabled: false });

  useFocusEffect(
    useCallback(() => {
      void refetch();
    }, [refetch]),
  );

  /** An answer opens a notice once: the flag may still be set when the user has closed it. */
  const seen = useRef<RecipeModalFlags>(undefined);
  useFocusEffect(
    useCallback(() => {
      const due = data && !isError && seen.current !== data ? modals.find(([type]) => data[type]) : undefined;
      seen.current = isError ? undefined : data;
      const [modalType, route] = due ?? [];
      if (route && !(route === ownRoute && modalType === ownType)) {
        navigation.dispatch(StackActions.push(route, { modalType }));
      }
    }, [data, isError, navigation, ownRoute, ownType]),
  );

  const { mutate } = useMutation({
    mutationFn: submitRecipeModals,
    onSuccess: () => {
      void refetch();
    },
    onError: (error) => captureError({ error, showToast: true }),
  });
  return { updateModalStatus: mutate };
}
