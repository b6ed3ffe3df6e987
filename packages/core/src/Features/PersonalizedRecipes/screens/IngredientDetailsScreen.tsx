/*
 * Shows one ingredient that arrives as a route parameter. The id of that ingredient is handed to a
 * hook, which returns the details, the suggested recipes, a loading flag and, after a failure, a
 * retry function. These decide between an error message, a placeholder and the real page. From the
 * page the user can go on to a recipe or to the food list.
 */
import { toTitleCase } from '@kelvo/app-config/texts';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { type RecipeIngredient } from '../../../Api';
import { useFormatMessage } from '../../../Language';
import { PersonalizedRecipesScreenNames } from '../../../Routes';
import { TemplateTextButton } from '../../../UI/buttons';
import { CachedImage } from '../../../UI/pictures';
import { Text } from '../../../UI/text';
import { ContentPlaceholder } from '../components/details/ContentPlaceholder';
import { ErrorMessage } from '../components/ErrorMessage';
import { PictureSheet } from '../components/details/PictureSheet';
import { SuggestedRecipesList } from '../components/details/SuggestedRecipesList';
import { useIngredientDetailsScreen } from '../hooks/useIngredientDetailsScreen';

/**
 * Declares just the one route this screen reads, so that useRoute returns typed params. Whoever
 * navigates here has to pass a whole ingredient, although the screen itself uses its id alone.
 */
type Routes = { IngredientDetails: { ingredient: RecipeIngredient } };

/** The food for an ingredient, and other recipes that contain it. */
export function IngredientDetailsScreen() {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { ingredient } = useRoute<RouteProp<Routes, 'IngredientDetails'>>().params;
  const { ingredientDetails, suggestedRecipes, isLoading, retry } = useIngredientDetailsScreen(ingredient.id);
  // The failure is checked before the placeholder. After a failed load the details may be absent,
  // and the next condition would then show the placeholder with no way to retry.
  if (retry) {
    return <ErrorMessage retryLoad={retry} />;
  }
  // Comparing the ids also covers missing details, as undefined differs from the id, and details
  // left over from another ingredient. If ingredient 7 is asked for while the details still have
  // id 5, the placeholder shows instead of the wrong food.
  if (isLoading || ingredientDetails?.id !== ingredient.id) {
    return <ContentPlaceholder />;
  }
  // An ingredient may have no food item. Then name and image are undefined, and the fallbacks
  // below pass an empty string to the image and to the title-case function.
  const { name, image } = ingredientDetails.foodItem ?? {};
  return (
    <PictureSheet
      testID="ingredient_details_screen"
      picture={<CachedImage uri={image ?? ''} contentFit="cover" style={[styles.picture, { backgroundColor: colors.aquaHaze }]} />}
    >
      <Text accessibilityRole="header" style={[styles.name, { color: colors.blueBerry, fontFamily: fonts.recoletaAltMedium }]}>
        {name}
      </Text>
      <Text style={[styles.subtitle, { color: colors.blackOpacity60 }]}>
        {formatMessage(
          { id: 'recipe.foodItemDetailScreen.otherRecipesInvolving', defaultMessage: 'Recipes involving {foodItemName}' },
          { foodItemName: toTitleCase(name ?? '') },
        )}
      </Text>
      <SuggestedRecipesList
        suggestedRecipes={suggestedRecipes}
        onRecipePress={(recipeId) => {
          // Push adds a new entry even if a recipe is already open further down. A user who goes
          // from recipe to ingredient to recipe can therefore go back through each step.
          navigation.dispatch(StackActions.push(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId }));
        }}
      />
      <TemplateTextButton
        title={formatMessage({ id: 'recipe.foodList', defaultMessage: 'Food List' })}
        testID="ingredient_food_list"
        onPress={() => {
          navigation.navigate(PersonalizedRecipesScreenNames.FoodListView);
        }}
        style={styles.foodList}
      />
    </PictureSheet>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
  name: { fontSize: 24, lineHeight: 32 },
  subtitle: { marginTop: 4, marginBottom: 16 },
  foodList: { marginTop: 24 },
});
