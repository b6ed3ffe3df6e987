/*
 * Shows a recipe in up to two steps: the picture and header as soon as some recipe data exists,
 * then the ingredients, instructions and tip once the data is complete. Until then, the gap is
 * filled by a loader or, after a failure, an error message with a retry. The recipe can be marked
 * as a favourite or handed to food tracking, and each ingredient opens its own details screen.
 */
import { alert } from '@kelvo/platform/alerts';
import { useNavigation, useNavigationState } from '@react-navigation/native';

import { useUserMetaData } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../../Routes';
import { ErrorMessage } from '../components/ErrorMessage';
import { IngredientList } from '../components/details/IngredientList';
import { InstructionCard } from '../components/details/InstructionCard';
import { Loader } from '../components/Loader';
import { PictureBackButton } from '../components/details/PictureBackButton';
import { PictureSheet } from '../components/details/PictureSheet';
import { RecipeHeader } from '../components/details/RecipeHeader';
import { RecipeImage } from '../components/details/RecipeImage';
import { Tip } from '../components/details/Tip';
import { useFavoriteToggle } from '../hooks/useFavorites';
import { useRecipeDetailsScreen } from '../hooks/useRecipeDetailsScreen';
import { addToTracking, calculateTotalRecipeTime, hasFoodTrackingBeenDeactivated } from '../model/addToTracking';

export function RecipeDetailsScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  // When opened from an article, this screen is in a stack that gives it no header, so it shows its own back button.
  const hasHeader = useNavigationState(({ routeNames }) => (routeNames as string[]).includes(PersonalizedRecipesScreenNames.RecipeList));
  // Stays undefined while there is no user, and is passed on like that to the check for
  // deactivated tracking.
  const programType = useUserMetaData((user) => user?.programType);
  // The hook gets no arguments here, so it has to find out by itself which recipe to load. A
  // partial recipe has enough for the header, but its ingredients and preparation can't be relied
  // on yet.
  const { recipe, isPartial, retry, initTracking } = useRecipeDetailsScreen();
  const { updateFavorite } = useFavoriteToggle();
  // When there is a header this is false, which React renders as nothing. Both returns below
  // include it, so the user can also leave while the recipe is loading or has failed to load.
  const backButton = !hasHeader && <PictureBackButton />;

  // Used in two places: instead of the whole page when there is no recipe, and below the header
  // when the recipe is partial.
  const missing = retry ? <ErrorMessage retryLoad={retry} /> : <Loader />;
  if (!recipe) {
    return (
      <>
        {missing}
        {backButton}
      </>
    );
  }
  // Defined after the check above, so the recipe is known to exist here. The button that calls it
  // is rendered for complete recipes alone, so ingredients are not tracked from partial data.
  const track = () => {
    if (hasFoodTrackingBeenDeactivated(programType)) {
      alert(
        formatMessage({ id: 'recipe.detailScreen.foodTrackingDeactivated', defaultMessage: 'Food tracking disabled' }),
        formatMessage({
          id: 'recipe.detailScreen.youNeedToActivateFoodTracking',
          defaultMessage: 'You need to activate food tracking in order to add a recipe to tracking',
        }),
      );
    } else {
      // The navigation is passed in as a callback, so the model function can decide when to open
      // the tracking modal without knowing about navigation.
      addToTracking({ recipe, initTracking, navigateToTracking: () => navigation.navigate(ScreenNames.TrackingModal) });
    }
  };
  // The defaults apply to undefined but not to null. A recipe without ingredients gives an empty
  // list, and one without portions or preparation gives empty strings. Tips have no default
  // because the tip is left out when they are missing or empty.
  const { id, name, is_favourite, cookingTime, workTime, ingredients = [], portions = '', preparation = '', tips } = recipe;
  return (
    <>
      <PictureSheet testID="recipe_details_screen" picture={<RecipeImage recipe={recipe} />}>
        <RecipeHeader
          recipeId={id}
          recipeName={name}
          isFavorite={is_favourite}
          cookingTime={calculateTotalRecipeTime(cookingTime, workTime)}
          onFavoritePress={updateFavorite}
          recipe={recipe}
        />
        {isPartial ? (
          missing
        ) : (
          <>
            <IngredientList
              ingredients={ingredients}
              portions={portions}
              onIngredientPress={(ingredient) => navigation.navigate(PersonalizedRecipesScreenNames.IngredientDetails, { ingredient })}
            />
            <InstructionCard instructions={preparation} onPressTracking={track} />
            {tips ? <Tip tips={tips} /> : null}
          </>
        )}
      </PictureSheet>
      {backButton}
    </>
  );
}
