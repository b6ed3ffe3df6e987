import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useMutation, useQuery } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

import { getRecipeModals, type RecipeModalFlags, submitRecipeModals } from '../../../Api';
import { ScreenNames } from '../../../Routes';
import { useError } from '../../TwoFactorAuthentication';

export type RecipeModalType = keyof RecipeModalFlags;

/** In order of priority. When several notices are due, the next one opens after the server has recorded the previous one as shown. */
const modals: readonly [RecipeModalType, route: string][] = [
  ['showCompleteT0ReminderModal', ScreenNames.PreQuestionnaireRecipeModal],
  ['showIntroToFiltersModal', ScreenNames.RecipeFilterReminderModal],
  ['showSymptomFlareUpInfoModal', ScreenNames.RecipeFilterReminderModal],
  ['showPostFlareUpInfoModal', ScreenNames.RecipeFilterReminderModal],
];

/** Opens the notices about the user's recipes that the server reports as due, on top of the current screen. */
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

  /** The last handled response. It opens only one notice, because its flag may still be set after the user has closed the notice. */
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
