/*
 * Provides the navigation callbacks for the recipe lists and for the notice about the
 * questionnaire. Each hook takes the navigation object of the screen that calls it, so it must run
 * inside a navigator. The callbacks return nothing that a caller has to wait for.
 */
import { fireEvent } from '@kelvo/analytics';
import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { useCurrentProgram } from '../../../Account';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../../Routes';

type Navigation = NavigationProp<Record<string, object | undefined>>;

export function useRecipeListNavigation() {
  const navigation = useNavigation<Navigation>();
  return {
    onFavoriteOpen: () => navigation.navigate(PersonalizedRecipesScreenNames.FavoriteList),
    onRecipeDetailsOpen: (recipeId: number) => {
      navigation.navigate(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId });
      void fireEvent({ name: 'open_recipe_details', params: { recipeId } });
    },
  };
}

export function usePreQuestionnaireRecipeNavigation() {
  const navigation = useNavigation<Navigation>();
  const { programId } = useCurrentProgram();
  return {
    onClose: () => navigation.goBack(),
    onSelect: () => {
      // Leaves the current screen before switching to the program, so that it doesn't stay open
      // beneath it.
      navigation.goBack();
      navigation.navigate(ScreenNames.TabNavigator, { screen: ScreenNames.ProgramV2, params: { programId } });
    },
  };
}
